// The logos of the editions as simple buttons, for Lic::MainLogoButton and Lic::AuthorButton. About their
// middles.
#pragma once
#include "platform/display/DisplayClip.h"

void AddMainLogo(DisplayClip& parent, Point middle);  // "mainLogo", with every edition's on top of each other
void AddAuthorButton(DisplayClip& parent, Point middle);  // "quorvelBtn"
