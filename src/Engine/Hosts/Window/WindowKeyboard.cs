using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL_Keycode;
using static SDL.SDL_Keymod;
using static SDL.SDL_TextInputType;

namespace Engine;

/// <summary>The window's side of <see cref="Typing"/>: the system's input method, and the keys and shortcuts that edit.</summary>
internal static unsafe class WindowKeyboard
{
    public static void Expect(SDL_Window* window, TypingKind? kind)
    {
        SDL3.SDL_StopTextInput(window);
        if (kind is null) return;

        var properties = SDL3.SDL_CreateProperties();
        SDL3.SDL_SetNumberProperty(properties, SDL3.SDL_PROP_TEXTINPUT_TYPE_NUMBER, (long)(kind switch
        {
            TypingKind.Email => SDL_TEXTINPUT_TYPE_TEXT_EMAIL,
            TypingKind.Password => SDL_TEXTINPUT_TYPE_TEXT_PASSWORD_HIDDEN,
            _ => SDL_TEXTINPUT_TYPE_TEXT,
        }));
        SDL3.SDL_StartTextInputWithProperties(window, properties);
        SDL3.SDL_DestroyProperties(properties);
    }

    public static void PlaceCaret(SDL_Window* window, Rect points)
    {
        var area = new SDL_Rect { x = (int)points.X, y = (int)points.Y, w = (int)points.Width + 1, h = (int)points.Height };
        SDL3.SDL_SetTextInputArea(window, &area, 0);
    }

    /// <summary>Reports what an event means for typing. Letters come as text only, whichever keys made them.</summary>
    public static void Hear(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EVENT_TEXT_EDITING: Typing.Composition = e.edit.GetText() ?? ""; break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN: Typing.ClickSelects = (SDL3.SDL_GetModState() & SDL_KMOD_SHIFT) != 0; break;
            case SDL_EVENT_KEY_DOWN when StrokeOf(e.key) is { } stroke: Typing.Report(stroke); break;
            case SDL_EVENT_TEXT_INPUT:
                Typing.Composition = "";
                Typing.Report(new(EditKey.Text, Text: e.text.GetText()));
                break;
        }
    }

    /// <summary>Shortcuts go by the letter on the key, not by its place. Windows reports AltGr as Ctrl with Alt.</summary>
    private static Keystroke? StrokeOf(SDL_KeyboardEvent press)
    {
        var isMac = OperatingSystem.IsMacOS();
        var shift = Holds(SDL_KMOD_SHIFT);
        var command = isMac ? Holds(SDL_KMOD_GUI) : Holds(SDL_KMOD_CTRL) && !Holds(SDL_KMOD_ALT);
        var far = isMac ? Holds(SDL_KMOD_ALT) : command;
        return press.key switch
        {
            SDLK_LEFT or SDLK_UP when isMac && command => new(EditKey.Home, shift, Far: press.key == SDLK_UP),
            SDLK_RIGHT or SDLK_DOWN when isMac && command => new(EditKey.End, shift, Far: press.key == SDLK_DOWN),
            SDLK_LEFT => new(EditKey.Left, shift, far),
            SDLK_RIGHT => new(EditKey.Right, shift, far),
            SDLK_UP => new(EditKey.Up, shift),
            SDLK_DOWN => new(EditKey.Down, shift),
            SDLK_HOME => new(EditKey.Home, shift, command),
            SDLK_END => new(EditKey.End, shift, command),
            SDLK_BACKSPACE => new(EditKey.Backspace, Far: far),
            SDLK_DELETE => new(shift ? EditKey.Cut : EditKey.Delete, Far: far),
            SDLK_INSERT when shift || command => new(shift ? EditKey.Paste : EditKey.Copy),
            SDLK_RETURN or SDLK_KP_ENTER => new(EditKey.Return),
            SDLK_TAB or SDLK_LEFT_TAB when !Holds(SDL_KMOD_ALT | SDL_KMOD_GUI) => new(EditKey.Tab, shift),
            SDLK_ESCAPE or SDLK_AC_BACK => new(EditKey.Escape),
            SDLK_A when command => new(EditKey.SelectAll),
            SDLK_X when command => new(EditKey.Cut),
            SDLK_C when command => new(EditKey.Copy),
            SDLK_V when command => new(EditKey.Paste),
            _ => null,
        };

        bool Holds(SDL_Keymod keys) => (press.mod & keys) != 0;
    }
}
