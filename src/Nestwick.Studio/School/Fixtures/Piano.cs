using Nestwick.Spots;
using Nestwick.Touches;
using VantoPlayset.Core;
using VantoPlayset.Effects.Color;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The piano: eight keys to press, glide over or put things on, and confetti when all of them are down.</summary>
internal sealed class Piano : Fixture
{
    /// <summary>How long a tapped key sounds before it fades: no longer than a beat, so that a tune does not blur.</summary>
    private const float ShortestNote = 0.48f;

    private const float LedgeY = -156f;

    private static readonly string[] s_Notes = ["C4", "D4", "E4", "F4", "G4", "A4", "B4", "C5"];

    protected override void Make()
    {
        var keys = s_Notes.Select((note, index) => Key(index, note)).ToList();
        var keyboard = Art.Only("key-*-plain").Bounds;
        var (fanfare, audience) = (School.Sound("Fanfare"), Audience());
        Root.Holding(Shadow(), Picture(Art.Only("body")))
            .Holding(keys.Select(key => key.Sketch))
            .Holding(Picture(Art.Only("front"), "Front"), Places())
            .Holding(keys.Select(key => key.Ledge))
            .Holding(NamedEffects.Confetti.Make(out var confetti).At(0f, Art.Length("top")))
            .With<RigDriver>()
            .With(out CustomBounds area, it =>
            {
                it.m_Camera = School.Camera;
                it.Center = keyboard.Center;
                it.Extents = keyboard.Size / 2f + Pixels(16f, -16f);
            })
            .With<PianoTouchObserver>(it => (it.m_CustomBounds, it.m_MultiTouchHolders) = (area, [.. keys.Select(key => key.Fingers)]))
            .With(out Audio.OneShotAudio cheer, it => it.m_Audio = fanfare)
            .With<Spots.Piano>(it =>
            {
                (it.m_TotalSegments, it.m_Force) = (keys.Count, 0.2f);
                it.SurpriseTrigger.Store(confetti.Play);
                it.SurpriseTrigger.Store(cheer.PlayAudio);
                foreach (var listener in audience) it.SurpriseTrigger.Store(listener.React);
            });
    }

    // Those who are at home within sight of it. Nothing ever attaches here: the surprise only calls on them.
    private List<FaceReactionOnAttach> Audience()
    {
        var cast = School.Layout.Rooms.Where(room => MathF.Abs(School.Layout.MiddleOf(room) - Foot.X) < PanRig.View.X / 2f)
            .SelectMany(room => room.Floor.Concat(room.Places)).SelectMany(home => home.Holds)
            .Select(School.Stock.Template).OfType<CharacterTemplate>();
        return [.. cast.Select(character =>
        {
            Root.Holding(Thing(character.Kind.Name).Inactive()
                .With(out FaceReactionOnAttach giggle, it => it.m_TriggerRigReaction = character.Trigger));
            return giggle;
        })];
    }

    private (Sketch Sketch, MultiTouchHolder Fingers, Sketch Ledge) Key(int index, string note)
    {
        var drawing = Art[$"key-{index + 1}-plain"];
        var (sound, color) = (School.Sound($"Piano{note}"), Palette.Play[index % Palette.Play.Length]);

        // The key hangs from its upper end, so a push down draws it out.
        var key = Picture(drawing, note)
            .With<Stretchable>(it => (it.m_UnstretchedSize, it.m_IsInverted) = (drawing.Bounds.Height, true))
            .With(out StretchSpring spring, it => (it.Stiffness, it.Damping) = (0.2f, 0.2f))
            .With<PartDriver>()
            .With<MaterialColorer>()
            .With(out PianoSegmentColor tint, it =>
            {
                it.m_RestColor = Rgba.White;
                it.m_ActiveColor = color;
                it.m_LerpOutTime = 0.3f;
            })
            .With(out MultiTouchHolder fingers, it => it.m_Renderer = it.Get<MeshRenderer>());
        var ledge = Layered($"Above {note}").At(drawing.Origin.X, Pixels(0f, LedgeY).Y).Holding(
            School.Places.Socket(Room, new(0f, 0f) { Fits = PlaceKind.Thing }, out _).With(out PlayPianoOnAttach dropped),
            NamedEffects.Note.In(color).Make(out var notes));
        key.With<PianoSegment>(it =>
        {
            it.m_Audio = sound;
            it.m_StretchSpring = spring;
            it.m_MinSeconds = ShortestNote;
            it.HoldTrigger.Store(tint.Activate);
            it.HoldTrigger.Store(notes.Play);
            it.HoldTrigger.Store(it.ApplyForceToSpring, -0.06f);
            it.ReleaseTrigger.Store(tint.Disable);
            dropped.m_PianoSegment = it;
        });
        return (key, fingers, ledge);
    }
}
