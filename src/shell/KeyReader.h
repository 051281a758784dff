// The keyboard as the game reads it: which keys are held, and which went down since the last look.
//
// The race looks once a logic tick, pages once a display frame; a press is reported once to each. A key that
// goes down and up between two looks is not seen.
#pragma once

class KeyReader {
public:
    // Listens to the keys of the stage and forgets all that were held. May be called again at any time.
    static void InitOnce();
    static void Reset();

    // No press is reported that came before now. What is held stays held.
    static void ForgetPresses();

    // While disabled, as when a text field has the keyboard, every key reads as up. What has been held all
    // the while is down again when that ends. What went down meanwhile was the field's, and counts when it is
    // pressed anew, or from TakeHeldKeys on. No press is reported of either.
    static void Disable();
    static void Enable();
    static void TakeHeldKeys();

    // Call at the start of every logic tick.
    static void UpdateOncePerFrame();

    static bool Down(int key);
    // The key went down since the last logic tick.
    static bool Pressed(int key);
    // The same for pages: since the last display frame.
    static bool PressedOnPage(int key);

    // The key reads as up until it is released and pressed again.
    static void ClearKey(int key);

    // Letters and digits are their characters: Down('W').
    static constexpr int KEY_BACKSPACE = 8, KEY_TAB = 9, KEY_ENTER = 13, KEY_SHIFT = 16, KEY_CONTROL = 17,
                         KEY_MOBILE_BACK = 22, KEY_ESCAPE = 27, KEY_SPACE = 32, KEY_PAGEUP = 33,
                         KEY_PAGEDOWN = 34, KEY_END = 35, KEY_HOME = 36, KEY_LEFT = 37, KEY_UP = 38,
                         KEY_RIGHT = 39, KEY_DOWN = 40, KEY_INSERT = 45, KEY_DELETE = 46;
    static constexpr int KEY_0 = '0', KEY_1 = '1', KEY_2 = '2', KEY_3 = '3', KEY_4 = '4', KEY_5 = '5',
                         KEY_6 = '6', KEY_7 = '7', KEY_8 = '8', KEY_9 = '9';
    static constexpr int KEY_A = 'A', KEY_B = 'B', KEY_C = 'C', KEY_D = 'D', KEY_E = 'E', KEY_F = 'F',
                         KEY_G = 'G', KEY_H = 'H', KEY_I = 'I', KEY_J = 'J', KEY_K = 'K', KEY_L = 'L',
                         KEY_M = 'M', KEY_N = 'N', KEY_O = 'O', KEY_P = 'P', KEY_Q = 'Q', KEY_R = 'R',
                         KEY_S = 'S', KEY_T = 'T', KEY_U = 'U', KEY_V = 'V', KEY_W = 'W', KEY_X = 'X',
                         KEY_Y = 'Y', KEY_Z = 'Z';
    static constexpr int KEY_NUM_0 = 96, KEY_NUM_1 = 97, KEY_NUM_2 = 98, KEY_NUM_3 = 99, KEY_NUM_4 = 100,
                         KEY_NUM_5 = 101, KEY_NUM_6 = 102, KEY_NUM_7 = 103, KEY_NUM_8 = 104, KEY_NUM_9 = 105,
                         KEY_NUM_PLUS = 107, KEY_NUM_MINUS = 109;
    static constexpr int KEY_F1 = 112, KEY_F2 = 113, KEY_F3 = 114, KEY_F4 = 115, KEY_F5 = 116, KEY_F6 = 117,
                         KEY_F7 = 118, KEY_F8 = 119, KEY_F9 = 120, KEY_F10 = 121;
    static constexpr int KEY_SEMICOLON = 186, KEY_EQUALS = 187, KEY_COMMA = 188, KEY_MINUS = 189,
                         KEY_DOT = 190, KEY_PERIOD = 190, KEY_FORWARDSLASH = 191, KEY_SQUIGGLE = 192,
                         KEY_LEFTSQUAREBRACKET = 219, KEY_BACKSLASH = 220, KEY_RIGHTSQUAREBRACKET = 221,
                         KEY_HASH = 222, KEY_TOPLEFT = 223;

    // Dormant: nothing in the game calls these.
    //
    // Listeners for a device without a keyboard, whose back key reads as KEY_MOBILE_BACK. True for that key,
    // which nobody else should then hear of.
    static bool keyDownListener_Console(int key);
    static bool keyUpListener_Console(int key);
};
