using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL_Scancode;
using static SDL.SDL3;

namespace Engine;

public sealed unsafe partial class WindowHost
{
    /// <summary>No hand presses again this soon after letting go; under some X11 window managers a quick click arrives twice.</summary>
    private const ulong EchoNanoseconds = 20_000_000;

    /// <summary>So long a frame can hold several clicks, and they would look like echoes: SDL stamps X11's as it reads them.</summary>
    private const ulong HitchNanoseconds = 250_000_000;

    private ulong m_LastRead;
    private ulong m_EchoesUntil;

    private static KeyboardKey? KeyOf(SDL_Scancode code) => code switch
    {
        SDL_SCANCODE_ESCAPE or SDL_SCANCODE_AC_BACK => KeyboardKey.Escape,
        SDL_SCANCODE_RETURN => KeyboardKey.Return,
        SDL_SCANCODE_KP_ENTER => KeyboardKey.KeypadEnter,
        SDL_SCANCODE_TAB => KeyboardKey.Tab,
        SDL_SCANCODE_SPACE => KeyboardKey.Space,
        SDL_SCANCODE_LEFT => KeyboardKey.Left,
        SDL_SCANCODE_RIGHT => KeyboardKey.Right,
        SDL_SCANCODE_UP => KeyboardKey.Up,
        SDL_SCANCODE_DOWN => KeyboardKey.Down,
        SDL_SCANCODE_PERIOD => KeyboardKey.Period,
        SDL_SCANCODE_COMMA => KeyboardKey.Comma,
        _ => null,
    };

    private void ReadEvents()
    {
        SDL_Event next;
        while (!HasLostDisplay && SDL_PollEvent(&next)) Handle(next);
        if (HasLostDisplay) Close();
        m_LastRead = SDL_GetTicksNS();
    }

    private void Handle(in SDL_Event e)
    {
        WindowKeyboard.Hear(e);
        switch (e.Type)
        {
            case SDL_EVENT_FINGER_DOWN: ReportFinger(e.tfinger, PointerPhase.Began); break;
            case SDL_EVENT_FINGER_MOTION: ReportFinger(e.tfinger, PointerPhase.Moved); break;
            case SDL_EVENT_FINGER_UP: ReportFinger(e.tfinger, PointerPhase.Ended); break;
            case SDL_EVENT_FINGER_CANCELED: ReportFinger(e.tfinger, PointerPhase.Cancelled); break;
            case SDL_EVENT_MOUSE_MOTION: ReportMouse(PointerPhase.Moved, e.motion.x, e.motion.y); break;
            case SDL_EVENT_MOUSE_WHEEL: Input.Tracker.ReportWheel(new(e.wheel.x, e.wheel.y)); break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                ReportButton(e.button);
                break;

            case SDL_EVENT_KEY_DOWN when !e.key.repeat:
                if (e.key.scancode == SDL_SCANCODE_F11) IsFullScreen = !IsFullScreen;
                else if (e.key.scancode == SDL_SCANCODE_ESCAPE && IsFullScreen && Typing.Owner is null) IsFullScreen = false;
                else if (KeyOf(e.key.scancode) is { } key) Input.ReportKeyDown(key);
                break;

            // Wayland tells a minimised window only that nobody sees it. Elsewhere another window may just be in front.
            case SDL_EVENT_WINDOW_OCCLUDED when m_Wayland != 0:
            case SDL_EVENT_WINDOW_MINIMIZED:
                Input.Tracker.CancelAll();
                GameLoop.SetPaused(true);
                break;

            case SDL_EVENT_WINDOW_EXPOSED when m_Wayland != 0:
            case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED: GameLoop.SetPaused(false); break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED:
                // Some Wayland desktops tell no more of a window that is back.
                if (m_Wayland != 0) GameLoop.SetPaused(false);
                GameLoop.SetFocused(true);
                break;

            case SDL_EVENT_WINDOW_FOCUS_LOST: GameLoop.SetFocused(false); break;
            case SDL_EVENT_QUIT or SDL_EVENT_WINDOW_CLOSE_REQUESTED: Close(); break;

            case SDL_EVENT_WINDOW_RESIZED or SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EVENT_WINDOW_DISPLAY_CHANGED
                or SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED or SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                Measure();
                break;
        }
    }

    private void ReportButton(in SDL_MouseButtonEvent button)
    {
        var isAfterHitch = button.timestamp >= m_LastRead + HitchNanoseconds;
        if (!button.down) m_EchoesUntil = isAfterHitch ? 0 : button.timestamp + EchoNanoseconds;
        else if (button.timestamp < m_EchoesUntil) return;
        ReportMouse(button.down ? PointerPhase.Began : PointerPhase.Ended, button.x, button.y);
    }

    private void ReportMouse(PointerPhase phase, float x, float y) =>
        Input.Tracker.Report(PointerTracker.MouseSource, phase, m_View.AtPoint(x, y));

    private void ReportFinger(in SDL_TouchFingerEvent finger, PointerPhase phase)
    {
        // A pen arrives as the mouse already.
        if (finger.touchID == SDL_PEN_TOUCHID) return;

        // Fingers on a touchpad move the mouse; they do not touch the screen.
        if (SDL_GetTouchDeviceType(finger.touchID)
            is SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE or SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_RELATIVE) return;

        // Two touch screens may number their fingers alike.
        var source = ((long)finger.touchID << 32 ^ (long)finger.fingerID) & long.MaxValue;
        Input.Tracker.Report(source, phase, m_View.AtShare(finger.x, finger.y));
    }
}
