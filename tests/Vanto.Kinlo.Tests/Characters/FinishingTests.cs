/*
 * Checks the steps that finish a rig once its parts are in place: voices, faces, leg poses and
 * mirrored parts. Each test authors the components on Body or Cap first, because assembled rigs
 * take them from there, and then looks at the rig that Assemble or Retrofit leaves behind. The
 * expressions in the voice test are shared between the parts and the voices, so a rig must put its
 * sounds into copies of its own.
 */
using VantoKinlo.Content;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;
using VantoKinlo.Rigs.PostProcessors;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using static Tests.Characters.Records;

namespace Tests.Characters;

public sealed class FinishingTests : RigTest
{
    [Fact]
    public void A_voice_sounds_in_copies_of_the_expressions_and_a_clone_gets_its_own()
    {
        FaceExpression[] faces = [new() { Name = "Happy" }, new() { Name = "Hungry" }];
        var property = Id<CharacterPropertyIdentifierInfo>("voice");
        AddVoice("high", faces);
        // "low" covers only the first expression, so a rig that changes to it must lose the sound
        // of the second: "low " with nothing after the space.
        AddVoice("low", faces[..1]);
        Base.Author<VoiceKinloCharacterProperty>(it => it.m_PropertyIdentifier = property);
        Body.Author<FaceBehaviour>(it => it.m_Expressions = faces);
        Body.Author<LookBehaviour>(it => it.HungryExpression = faces[1]);
        Body.Author<VoiceApplier>(it => it.m_VoicePropertyIdentifier = property);

        var rig = Assemble(Record(Part("Body")).With("voice", "high"));
        // Cloned before the retrofit, so the clone has to keep "high" while the first rig changes
        // to "low".
        var clone = rig.Clone();
        clone.Object.SetActive(true);
        Retrofit(rig, Record(Part("Body")).With("voice", "low"));
        Assert.Equal(("low ", "high high"), (Says(rig), Says(clone)));

        var reaction = clone.GetInChildren<FaceBehaviour>()!;
        reaction.Face = new SceneObject("face").Add<Face>();
        reaction.Activate();
        // The reaction must show the rig's own copy, as the shared expression has no sound.
        Assert.Same(reaction.Expressions[0], reaction.Expression);

        // An unknown voice logs one error and leaves the last good one in use.
        Retrofit(rig, Record(Part("Body")).With("voice", "mute"));
        Assert.StartsWith("Could not load voice.  Voice ID:mute, Property:voice", Assert.Single(TakeErrors()));
        Assert.Equal("low ", Says(rig));
        // The shared expressions are still without sound after all these changes.
        Assert.All(faces, face => Assert.Empty(face.Voiceovers!));

        static string Says(KinloCharacter rig) =>
            $"{rig.GetInChildren<FaceBehaviour>(true)!.Expressions[0]!.Audio.AudioClip?.Name} "
            + rig.GetInChildren<LookBehaviour>(true)!.HungryExpression!.Audio.AudioClip?.Name;
    }

    [Fact]
    public void A_new_body_gets_its_own_face_and_not_that_of_the_one_it_replaces()
    {
        KinloAssetCatalog.IsResourceCacheEnabled = true;
        Cap.Add<Face>();
        foreach (var body in new[] { Body, AddPart("Tall", "hat") })
        {
            body.Add<FaceBehaviour>();
            body.Author<FaceFactoryPostProcessor>();
        }
        // Starts with Tall so that the first round already swaps the body, and the second swaps it
        // back.
        var rig = Assemble(Record(Part("Tall", Slot("hat", Part("Cap")))));

        foreach (var body in new[] { "Body", "Tall" })
        {
            // The Face sits on the Cap, which is worn by the old body as well as the new one. The
            // behaviour must end up with the Face that remains in the rig.
            Retrofit(rig, Record(Part(body, Slot("hat", Part("Cap")))));
            Assert.Same(rig.GetInChildren<Face>(true), rig.GetInChildren<FaceBehaviour>(true)!.Face);
        }
    }

    /// <summary>
    /// Only a mounted body without a Piece gets the tilt. The leg at x = -1 rests at -20 degrees
    /// and the one at x = 1 at 20.
    /// </summary>
    [Theory]
    [InlineData(true, false, 20f)]
    [InlineData(false, false, 0f)]
    [InlineData(true, true, 0f)]
    public void Legs_spread_in_a_mount_unless_a_playset_poses_them(bool isMounted, bool isPiece, float angle)
    {
        var legs = new SceneObject("Legs", Body.Transform);
        foreach (var x in new[] { -1f, 1f })
        {
            var leg = new SceneObject("leg", legs.Transform) { Transform = { LocalXY = new(x, 0f) } };
            leg.Author<Rotatable>();
            leg.Author<RotationSpring>();
        }
        Body.Author<MountedRigPostProcessor>(it => it.m_LegTiltAngle = 20f);
        if (isPiece) Body.Add<Piece>();

        var poser = Assemble(Record(isMounted ? Part("Chair", Slot("seat", Part("Body"))) : Part("Body")))
            .GetInChildren<MountedRigPostProcessor>(true)!;

        Assert.Equal([-angle, angle], poser.LegSprings.Select(spring => spring.RestAngle));
        // An instant pose turns the leg without a frame passing; otherwise the spring would still
        // be on its way to the rest angle.
        poser.Apply(instant: true);
        Assert.Equal(angle, poser.LegSprings[1].Rotatable!.Degrees, 0.01f);
    }

    [Theory]
    [InlineData("hand", -1f)]
    [InlineData("hat", 1f)]
    public void A_part_is_mirrored_in_a_right_hand_slot(string slot, float right)
    {
        // The renderer sits on a child of the part, so the check also shows that mirroring reaches
        // what lies below it.
        MeshRenderer.AddTo(new SceneObject("drawing", Cap.Transform), TriangleMesh.Quad());
        // The null in the slot list must be passed over; "hand" is the only right-hand slot.
        Cap.Author<RightPartFlipper>(it => it.m_RightSlots = new() { m_Slots = [null, Id<SlotIdentifierInfo>("hand")] });

        var rig = Assemble(Record(Part("Body", Slot(slot, Part("Cap")))));

        Assert.Equal(right, rig.GetInChildren<MeshRenderer>(true)!.Transform.Right.X, 0.001f);
    }

    /// <summary>
    /// Names the clip after the voice id, which lets a test read from the clip which voice an
    /// expression has.
    /// </summary>
    private void AddVoice(string id, FaceExpression[] faces) => List(id, new VoiceInfo
    {
        m_Identifier = id,
        m_VoiceReplacements = [.. faces.Select(face => new VoiceInfo.VoiceReplacement
        {
            m_FaceExpression = face,
            m_Voiceovers = [new() { AudioClip = new() { Name = id } }],
        })],
    });
}
