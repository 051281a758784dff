// The editor's side of an entity of any kind: how it is drawn, hit and moved in the level that is being
// edited.
#pragma once
#include "core/Rectangle.h"
#include "level/EditableObjectBase.h"

class EdEntity {
public:
    static void Render(const EditableObjectBase& entity);
    // The kind is HIGHLIGHT_HOVER or HIGHLIGHT_SELECTED of EditableObjectBase.
    static void RenderHighlighted(const EditableObjectBase& entity, int kind);

    // Both in the world. Only joints answer the first; see EditorLevel for objects and lines.
    static bool HitTest(const EditableObjectBase& entity, int x, int y);
    static bool HitTestRectangle(const EditableObjectBase& entity, const Rectangle& r);

    // As the entity's own MoveBy, but an object takes the anchors of its distance joints along.
    static void MoveBy(EditableObjectBase& entity, double dx, double dy);

    // After copying: a joint that links an entity that was copied links the copy from now on.
    static void UpdateLinkages(EditableObjectBase& entity);
};
