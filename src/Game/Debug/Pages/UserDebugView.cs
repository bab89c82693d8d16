/*
 * Draws the player's data and a list of cheat buttons that act at once, in the middle of the draw.
 * Grants and skipping time are left to Cheats, and the booster is claimed through the payment
 * manager. The pin buttons all end in Click, which finds the entities that have a given module and
 * touches their pins. The number of minutes to skip is kept between draws and is always within its
 * limits when a button reads it.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.Waste.Pieces;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Points;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Says how far the player is, gives him things and time, and collects for him what waits in his park.</summary>
public sealed class UserDebugView : AbstractDebugMode
{
    /// <summary>In minutes.</summary>
    private const int LongestSkip = 24 * 60;

    /// <summary>
    /// It starts within the limits because the skip button is drawn before the field that clamps
    /// it.
    /// </summary>
    private int timeToSkip = 1;

    public override string Name => "UserInfo";
    public override string Description => "See all infos about the current user";
    public override int Priority => 10;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        PrintUser(sketch);
        if (sketch.Button("Claim Friend Booster (if it hasn't been collected today)", style: DebugView.BUTTON_STYLE)) ClaimFriendBooster();
        if (sketch.Button("Fake MemoryWarning", style: DebugView.BUTTON_STYLE)) Bus.Publish(new MemoryWarningReceivedMessage(this));
        // Thrown out of the draw itself, so nothing below this button is drawn in that pass.
        if (sketch.Button("Throw Exception", style: DebugView.BUTTON_STYLE))
            throw new InvalidOperationException("test Exception from DebugView");
        Cheats.PrintGrants(sketch);
        if (sketch.Button("Skip time", style: DebugView.BUTTON_STYLE)) Cheats.SkipTime(timeToSkip);
        if (sketch.Button("Click all pins", style: DebugView.BUTTON_STYLE)) ClickAllPins();
        if (sketch.Button("Click all store pins", style: DebugView.BUTTON_STYLE)) ClickStorePins();
        // Clamped as soon as it is read, for the next press: 0 becomes 1, and 5000 becomes 1440.
        timeToSkip = Math.Clamp(sketch.NumberField("time to skip (1 - 1440 minutes): ", timeToSkip), 1, LongestSkip);
    }

    private static void PrintUser(Sketch sketch)
    {
        var user = ServiceLocator.GetService<IUserManager>().User;
        var level = ServiceLocator.GetService<IUserLevelProvider>().Level;
        var popularity = ServiceLocator.GetService<IPopularityManager>().PopularityLevel;
        // User, level and popularity may each be missing, for which the text just stays blank
        // after its label.
        sketch.Label(
            $"Username: {user?.Username}\nUser-ID: {user?.Id}\nReferrer: {user?.Referrer}\nLevel: {level?.Level}\nCurrent xp: {level?.Xp}\n"
            + $"Current popularity: {popularity?.Popularity}\n", DebugView.LABEL_STYLE);
    }

    private static void ClaimFriendBooster()
    {
        var boosters = ServiceLocator.GetService<IBoosterManager>();
        ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(new ClaimBoosterRequest(boosters.GetTemplate(Friendship.Pack), boosters));
    }

    private static void ClickAllPins()
    {
        Click<DecorationWaterModule>(static plant => plant.WATER_PIN);
        Click<WasteDataProvider>(static litter => litter.WASTE_PIN);
        ClickStorePins();
        // Only things with at least 1 xp are touched; with 0.5 the pin is left alone.
        Click<EnclosureObjectChargeModule>(static thing => thing.XP_PIN, static thing => thing.Xp >= 1);
    }

    private static void ClickStorePins() => Click<StoreModule>(static store => store.MONEY_PIN);

    /// <summary>As if the player touched them. Some take their thing out of the park.</summary>
    private static void Click<T>(Func<T, PinConfig> pin, Func<T, bool>? waits = null) where T : class, IGameEntityModule
    {
        // The list is complete before the first click. A click can take an entity out of the park,
        // which would disturb a query still running over the entities.
        var all = ServiceLocator.GetService<IInstanceManager>().Current.EntityManager.GetEntities()
            .Select(static entity => (Pins: entity.GetModule<PinModule>(), Module: entity.GetModule<T>())).ToList();
        // Without a condition the call gives null, which is not false, so each module counts as
        // waiting. An entity without pins is passed over.
        foreach (var (pins, module) in all)
            if (module is not null && waits?.Invoke(module) != false) pins?.PinClicked(pin(module));
    }
}
