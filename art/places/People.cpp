/*
 * Builds one figure from flat shapes laid over each other, so the order decides what hides what:
 * legs, arms, the torso over the shoulders, the head, its hair or cap, and the mouth last. The
 * measures are fixed, with up as negative y. The person supplies the colours, the hands, the cap
 * and the mood.
 */
#include "art/places/People.h"

#include "art/Strokes.h"

using Brushes::Disc;
using Brushes::Shape;
using Palette::Mix;

void People::DrawPerson(Canvas& canvas, const Person& person) {
    const auto arm = [&](double side, Point hand) {
        // The elbow is halfway between shoulder and hand, pushed 10 outwards and 4 down: a left
        // hand at (-34, -96) bends the arm at (-38, -106).
        const Point shoulder{side * 22, -124},
            elbow{(shoulder.x + hand.x) / 2 + side * 10, (shoulder.y + hand.y) / 2 + 4};
        Brushes::Pipe(canvas, std::array{shoulder, elbow, hand}, 14, person.shirt,
                      Mix(person.shirt, Palette::ink, 0.35), 4);
        Disc(canvas, hand.x, hand.y, 8, person.skin, 4);
    };
    for (const double side : {-1.0, 1.0})
        Shape(canvas, {{side * 3, -62}, {side * 22, -62}, {side * 19, 0}, {side * 5, 0}},
              side < 0 ? person.trousers : Mix(person.trousers, Palette::ink, 0.3), 4);
    arm(-1, person.leftHand);
    arm(1, person.rightHand);
    Strokes::TwoTone(canvas, {{-26, -126}, {-14, -134}, {14, -134}, {26, -126}, {23, -56}, {-23, -56}},
                     {{-40, -50}, {-40, -84}, {40, -72}, {40, -50}}, person.shirt,
                     Mix(person.shirt, Palette::ink, 0.35), 4);
    Disc(canvas, 0, -152, 19, person.skin, 4);
    const uint32_t top = person.cap ? person.cap : person.hair;
    // The clip ends at -156, so only the upper part of the disc around -154 is left and the face
    // stays bare.
    Strokes::Inside(canvas, {{-30, -200}, {30, -200}, {30, -156}, {-30, -156}},
                    [&] { Disc(canvas, 0, -154, 21, top, 3); });
    if (person.cap)
        Shape(canvas, {{-24, -158}, {24, -158}, {20, -150}, {-20, -150}}, Mix(person.cap, Palette::ink, 0.3),
              3);
    if (person.isSad)
        Shape(canvas, {{-7, -138}, {-3, -143}, {3, -143}, {7, -138}, {3, -140.5}, {-3, -140.5}},
              Palette::ink);
    else
        Shape(canvas, {{-6, -145}, {6, -145}, {3, -138}, {-3, -138}}, Palette::ink);
}
