/*
 * Tests the lookups beneath the store: address validation, the service registry, the app
 * preferences prefix, the factory's substitutions and the table that maps view types to templates.
 * The overlay set up by the base class has already filled the registry and the prefix, so these
 * tests add a second or a broken entry and check the result and what is logged.
 */
using VantoStore;

namespace Tests.Overlay;

public sealed class StoreServicesTests : OverlayTest
{
    /// <summary>
    /// The line break at the end matters because a pattern closed with a plain $ would accept it.
    /// </summary>
    [Theory]
    [InlineData("a.b@example.com", true)]
    [InlineData("O'Neil+x@Mail.EXAMPLE.org", true)]
    [InlineData("a..b@example.com", false)]
    [InlineData("a@-example.com", false)]
    [InlineData("a@example-.com", false)]
    [InlineData("a@example", false)]
    [InlineData("a@example.com\n", false)]
    [InlineData(null, false)]
    public void Only_a_whole_e_mail_address_is_valid(string? text, bool isValid) =>
        Assert.Equal(isValid, StoreHelpers.IsValidEmailAddress(text));

    [Fact]
    public void The_first_service_and_the_first_prefix_stay()
    {
        // Both calls come second, so each leaves the earlier value in place and logs one warning.
        StoreServices.Register<IStoreFactory>(new StoreFactory(null));
        AppPrefsUtil.SetAppPrefsPrefix("Other");

        Assert.Same(Facade.StoreFactory, StoreServices.Get<IStoreFactory>());
        Assert.Null(StoreServices.Get<IDisposable>());
        Assert.Equal(2, TakeWarnings().Count);
        Assert.Equal("StandaloneStore.Key", AppPrefsUtil.AppendAppPrefsPrefix("{0}.Key"));
    }

    [Fact]
    public void A_registered_flow_stands_in_for_its_base()
    {
        // Registering a type as its own replacement is refused.
        Assert.Throws<ArgumentException>(Facade.StoreFactory.Register<Coordinator, Coordinator>);

        Facade.StoreFactory.Register<Coordinator, ParentalLockCoordinator>();

        Assert.IsType<ParentalLockCoordinator>(Facade.StoreFactory.CreateCoordinator<Coordinator>());
    }

    [Theory]
    [InlineData("VantoStore.TitleView", "", "Could not get prefab for type TitleView.")]
    [InlineData("VantoStore.TitleView", "lost", "Could not get find prefab guid for type TitleView in resource map.")]
    [InlineData("VantoStore.Renamed", "lost", "Could not find type for name VantoStore.Renamed")]
    public void A_broken_row_of_the_view_table_says_what_is_wrong(string type, string guid, string message)
    {
        Prefs.Views.m_ViewReferences.Add(new() { m_AssemblyQualifiedName = type, m_ResourceGuid = guid });

        // The three rows have an empty guid, a guid without a resource and an unknown type name.
        // Each gives null and a single message, whether that is logged as an error or as a
        // warning.
        Assert.Null(Prefs.Views.GetViewTemplateForType(typeof(TitleView)));
        Assert.StartsWith(message, Assert.Single(TakeErrors().Concat(TakeWarnings())));
    }
}
