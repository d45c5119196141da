/*
 * Settles each member type as a guest at its own home in the school, then hangs one "Friends"
 * object under the school's root. AddTo is the way in: it makes the list of members, the factory
 * fed from the wardrobe and the roster that joins the two, while Arrivals and Button build their
 * sketches and hand back the component that matters through an out parameter. A coordinator on the
 * same object then ties these to the scene's own controllers, which it finds through the school's
 * root.
 */
using VantoKinlo.Pieces;
using VantoKinlo.Playset;
using VantoKinlo.Rigs;
using VantoKinlo.UI;
using VantoPlayset.Pieces;
using VantoPlayset.Scene;
using VantoPlayset.Scene.Restoring;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;

namespace Nestwick.Studio;

/// <summary>The child's own characters in the school: who assembles them, where they stand, and the button to the creator.</summary>
internal static class Roster
{
    /// <summary>
    /// The order counts: a member gets the home at the same index, so a new type here also needs a
    /// home in the layout.
    /// </summary>
    public static readonly Type[] Members =
        [typeof(KinloMember00), typeof(KinloMember01), typeof(KinloMember02), typeof(KinloMember03), typeof(KinloMember04)];

    /// <summary>Adds all of it to a school whose stagings are yet to be made.</summary>
    public static void AddTo(Site school, Wardrobe wardrobe)
    {
        var homes = school.Layout.Friends;
        // Zip stops at the shorter side without a word: with four homes the fifth member would get
        // none, yet still be listed below.
        if (homes.Length != Members.Length) throw new ContentException($"The school needs homes for {Members.Length} friends.");
        foreach (var (member, home) in Members.Zip(homes)) school.Stock.SettleGuest(member, home, school.Modes.FloorSocket);

        // The fold passes one sketch along, so the list and an entry for each member all end up on
        // the same object.
        var members = Members.Aggregate(Thing("Members").With(out PieceSKUList list),
            (entries, member) => entries.With<SerializedPieceSKU>(entry => entry.SKU = PieceSKU.KeyOf(member)));
        var friends = Thing("Friends")
            .With(out KinloCharacterFactory factory, it =>
                (it.m_BaseCharacterTemplate, it.m_RemappingCatalogs) = (wardrobe.BaseTemplate, [wardrobe.PlaysetCatalog]))
            .With(out PlaysetKinloRoster roster, it => (it.m_Members, it.m_Factory) = (list, factory))
            .Holding(members, Arrivals(school, out var presenter), Button(school, out var button));
        school.Root.Holding(friends.With<KinloPlaysetSceneCoordinator>(it =>
        {
            var scene = school.Root.Object;
            it.m_SceneController = scene.Get<PlaysetSceneController>();
            it.m_SceneRestorer = scene.GetInChildren<PlaysetSceneRestorer>();
            it.m_StagingController = scene.GetInChildren<StagingController>();
            it.m_KinloStaging = scene.GetInChildren<Staging>();
            it.m_Roster = roster;
            it.m_Presenter = presenter;
            it.m_KinloButton = button;
        }));
    }

    // Opposite the home button and just before the camera, where no toy covers it.
    private static Sketch Button(Site school, out BouncyScalingButton button) =>
        RoomParts.Button("ButtonRoster", "Tap", school.Camera, out button)
            .At(SchoolLayout.Scene(574f, -654f), school.Camera.Transform.Position.Z + 2f);

    private static Sketch Arrivals(Site school, out PlaysetKinloPresenter presenter)
    {
        var magic = school.Sound("Magic");
        var burst = (NamedEffects.Sparkle.Scaled(1.6f) with { Count = 24, Area = new(2f, 3f) }).Emitter(out var sparkles);
        var waiting = Thing("Waiting").With(out Socket holding);
        // The burst is only a pattern for the particles, so it hangs under an inactive parent and
        // does not play by itself.
        return Thing("Arrivals").Holding(waiting, Thing("Template").Inactive().Holding(burst))
            .With(out presenter, it =>
            {
                (it.m_HoldingSocket, it.m_PresentingSocket) = (holding, school.Modes.AirSocket);
                (it.m_HoldDuration, it.m_StaggerDuration) = (0.5f, 0.6f);
                (it.m_SpacingDistance, it.m_HoldHeight) = (3.2f, PanRig.View.Y / 2f);
            })
            .With<ParticlesOnPresentKinloMember>(it =>
            {
                // A lambda cannot capture an out parameter, so the presenter is fetched from the
                // object that both components share; it has to be added first.
                it.m_Presenter = it.Get<PlaysetKinloPresenter>();
                (it.m_ParticleTemplate, it.m_Audio) = (sparkles, magic);
            });
    }
}
