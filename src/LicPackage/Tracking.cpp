/*
 * Turns events, followed links and page views into forms of short-named fields and posts them to
 * the analytics service. InitOnce has to come first: it fills the tracker without which Send drops
 * a report. Send also asks for the edition again, puts the protocol version and the property in
 * front, and posts without waiting for a result.
 */
#include "LicPackage/Tracking.h"

#include "LicPackage/LicDef.h"
#include "core/Numbers.h"
#include "core/Services.h"
#include "core/Utils.h"
#include "platform/web/Http.h"
#include "shell/Game.h"

namespace {

struct Tracker {
    std::string address, propertyId;
    bool debug;
};
std::optional<Tracker> tracker;

// One form a report, in the common measurement protocol.
void Send(Form report) {
    if (!Tracking::IsActive() || !tracker) return;
    report.fields.insert(report.fields.begin(), {{"v", "1"}, {"tid", tracker->propertyId}});
    if (tracker->debug) Utils::print("analytics: ", report.Encode());
    Http::Post(tracker->address, report, nullptr);
}

}  // namespace

bool Tracking::IsActive() {
    const int edition = LicDef::GetLicensor();
    return edition == LicDef::LICENSOR_MOBILE || edition == LicDef::LICENSOR_QUORVEL ||
           edition == LicDef::LICENSOR_DRUMVALE_ONSITE || edition == LicDef::LICENSOR_DRUMVALE;
}

void Tracking::InitOnce() {
    if (!IsActive()) return;
    // The debug flag is copied here, so it has to be set before this call to have an effect.
    tracker = {Services::GetPage("analyticsHost", "collect"), Services::Get("analyticsProperty"), doDebug};
    Event("seed", Game::seed);
}

void Tracking::Event(const std::string& category, const std::string& action,
                     const std::optional<std::string>& label, std::optional<double> value) {
    Form report{{{"t", "event"}, {"ec", category}, {"ea", action}}};
    // An absent label or value leaves its field out altogether, whereas a value of 0 is sent.
    if (label) report.fields.emplace_back("el", *label);
    if (value) report.fields.emplace_back("ev", NumberToText(*value));
    Send(report);
}

void Tracking::LogLink(const std::string&, const std::string& page, const std::string& label) {
    Event("link", page, label);
}

void Tracking::LogPage(const std::string& page) {
    Send({{{"t", "pageview"}, {"dp", "/" + page}}});
}
