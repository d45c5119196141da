using VantoStore;
using VantoUI;
using VantoUtils;
using static Nestwick.Studio.OverlayParts;
using static Nestwick.Studio.ShellParts;
using static VantoStore.AnimatedViewBase;
using Gate = VantoStore.AgeVerificationParentalLockView;

namespace Nestwick.Studio;

/// <summary>The parental gate: a paper arch before the scene at dusk, four niches for the year, and ten round keys.</summary>
internal static class GateViewSketch
{
    private const float KeySize = 92f;

    private static readonly Rgba s_Dusk = Rgba.Parse("#6469B8") with { A = 0.8f };

    /// <summary>Lagoon, blue, plum and tomato: the keys take on each in turn, and paper digits read well on all of them.</summary>
    private static readonly Rgba[] s_PlaceColors = [Rgba.Parse("#17A398"), Rgba.Parse("#4C7BD6"), Rgba.Parse("#8D66AE"), Tomato];

    /// <summary>It does not pause the title, since that would silence its own keys too.</summary>
    public static Sketch Make()
    {
        var (keys, places) = (new CanvasButton[10], new CanvasText[4]);
        return ViewFrame(nameof(ParentalLockView), TransitionType.Slide, TransitionType.Slide)
            .With(out Gate gate)
            .Holding(
                // The overlay's own backdrop cannot fade between two views; this one reaches far enough to slide with the card.
                // All of it closes the gate, so that a child who strayed here gets back with any tap beside the card.
                Thing("Dusk").Stretched(-60f).With<CanvasImage>(image => image.Color = s_Dusk).Clicking(out var close, "Back", volume: 1f)
                    .Holding(Thing("Close").Pinned(410f, 250f, 112f, 112f).Picturing("ButtonClose")
                        .With<PulseScaleBehaviour>(pulse => (pulse.AmplitudeInPercent, pulse.PeriodInFrames) = (4, 100))
                        .Then(cross => close.Face = cross.Get<MeshGraphic>())),
                Thing("Card").Pinned(0f, 0f, 700f, 720f).As(out var card)
                    .Holding(
                        Thing("Paper").Pinned(0f, -17f, 700f, 642f).Picturing("GateCard"),
                        Thing("Lock").Pinned(0f, 283f, 120f, 124f).Picturing("IconLock"),
                        Thing("Title").Pinned(0f, 182f, 400f, 68f).Writing(out var title, 48, Ink),
                        Thing("Instructions").Pinned(0f, 126f, 530f, 42f).Writing(out var instructions, 25, Ink),
                        Thing("Backspace").Pinned(226f, 40f, 80f, 64f).Picturing("ButtonBack").Clicking(out var backspace, "Tap"),
                        Thing("Privacy").Pinned(0f, -276f, 580f, 58f).Writing(out var privacy, 17, QuietInk))
                    .Holding(Enumerable.Range(0, places.Length).Select(index => Place(index, out places[index])))
                    .Holding(Enumerable.Range(0, keys.Length).Select(digit => Key(digit, out keys[digit]))))
            .Then(_ =>
            {
                (gate.m_IsFullscreen, gate.m_PauseBackgroundContent) = (false, false);
                (gate.m_ShakeContainer, gate.m_UnhighlightedColor) = (card.Transform, Ink);
                gate.m_TitleText = title;
                gate.m_InstructionText = instructions;
                gate.m_PrivacyText = privacy;
                (gate.m_BackspaceButton, gate.m_CancelButton) = (backspace, close);
                gate.m_YearText0 = places[0];
                gate.m_YearText1 = places[1];
                gate.m_YearText2 = places[2];
                gate.m_YearText3 = places[3];
                gate.m_KeypadButton0 = keys[0];
                gate.m_KeypadButton1 = keys[1];
                gate.m_KeypadButton2 = keys[2];
                gate.m_KeypadButton3 = keys[3];
                gate.m_KeypadButton4 = keys[4];
                gate.m_KeypadButton5 = keys[5];
                gate.m_KeypadButton6 = keys[6];
                gate.m_KeypadButton7 = keys[7];
                gate.m_KeypadButton8 = keys[8];
                gate.m_KeypadButton9 = keys[9];
                foreach (var (digit, key) in keys.Index()) key.Clicked.Store(gate.Add, digit);
                backspace.Clicked.Store(gate.Add, Gate.Backspace);
            });
    }

    private static Sketch Place(int index, out CanvasText digit) => Thing($"Place {index}").Pinned((index - 1.5f) * 88f, 48f, 76f, 90f)
        .Picturing("GateNiche")
        .Holding(Thing("Digit").Pinned(0f, -3f, 76f, 110f).Writing(out digit, 62, s_PlaceColors[index], "·"));

    /// <summary>The keys lie as on a keyboard: 1 to 5, then 6 to 9 and 0.</summary>
    private static Sketch Key(int digit, out CanvasButton button)
    {
        var (row, column) = Math.DivRem((digit + 9) % 10, 5);
        return Thing($"Key {digit}").Pinned((column - 2) * 112f, -72f - row * 110f, KeySize, KeySize).Holding(
            Thing("Lip").Pinned(2f, -6f, KeySize, KeySize)
                .With<EllipseGraphic>(lip => (lip.Color, lip.IsTouchTarget) = (Ink with { A = 0.2f }, false)),
            Thing("Button").Stretched().With<EllipseGraphic>(face => face.Color = s_PlaceColors[0]).Clicking(out button, "GateDigit")
                .Holding(Thing("Digit").Stretched().Writing(out _, 46, Paper, $"{digit}")));
    }
}
