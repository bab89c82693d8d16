/*
 * Sets what a running game holds against what a fresh login brings, and returns a Difference for
 * each spot where they part. Differences builds a table of lines, each with a name and the two
 * values; the helpers bring both values to the same shape, often a dictionary with the same keys,
 * so that Comparison can pair them part by part. Filters then drop the differences that are to be
 * expected. The table is built at the call, but compared only as the result is enumerated, so
 * enumerate it before the game goes on.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Collections;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Features.Terrain;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Features.Waste;
using Halvorn.Fennic.Games.ShellGame;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Progress.ZazLevels;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Rules.Terrain;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Tests.Play.Harness;

/// <summary>
/// All that the game holds and the server stores as well. A feature adds a line: a name, what the game has now, and what a fresh login
/// brings. Records, lists and tables are compared member by member, so a new member of a record needs no line.
/// </summary>
internal static class Agreement
{
    /// <summary>
    /// The login must be one of the same player, made when the server has received what the game
    /// has done; whatever is still under way shows up as a difference.
    /// </summary>
    public static IEnumerable<Difference> Differences(TestGame game, FreshLogin login)
    {
        // The player's own park is compared, even while he is visiting another.
        var (user, park) = (login.User, game.Service<IInstanceManager>().Own.ParkManager.ParkData!);
        // Parks are paired by id. Single throws if the login doesn't hold exactly one park with
        // that id, so a missing park ends the comparison instead of becoming a difference.
        var stored = login.Parks.Single(other => other.Id == park.Id);
        // The warehouse is compared twice: by the count of each product, and stack by stack. The
        // second starts from the server's stacks and looks each up in the game by its id, so a
        // stack that only the game has is found through the counts.
        var (warehouse, waste) = (game.Service<IProductManager>().GetWarehouse(), game.Service<IWasteManager>());
        // The game's offer decides for both sides: once it is no longer valid, both values are
        // null and the line agrees.
        var offer = game.Service<IRehabShopService>().CurrentOffer;
        // Reckoned anew from the own park, this takes the server's place in the line for
        // popularity. That line checks the game's running figure against a full count, not against
        // the login.
        var popularity = game.Service<IPopularityManager>().GetPopularityForInstance(game.Service<IInstanceManager>().Own, ignoreNeed: false);
        // The game's active shell game picks the entries on both sides, as the login is only asked
        // for the player's shells and purchases.
        var (ads, shells) = (game.Service<IAdsManager>(), game.Service<IShellgameManager>());
        // Guests have a line of their own, and things without an id couldn't be paired with a
        // stored one. The list serves both the park, which sets records against the server, and
        // the places, which set what is shown against the record.
        var things = game.Service<IInstanceManager>().Own.EntityManager.GetEntities()
            .Select(thing => thing.GetModule<ParkObjectDataProvider>()).OfType<ParkObjectDataProvider>()
            .Where(thing => thing.Id != "" && thing is not NPCDataProvider).ToList();

        (string Name, object? Game, object? Server)[] lines =
        [
            ("name", game.Service<IUserManager>().User.Username, user.Username),
            ("premium account", Account(game.Service<IPremiumAccountManager>().GetPremiumAccount()), Account(user.PremiumAccount)),
            ("season", game.Service<ISeasonPassManager>().UserData, user.SeasonPass),
            ("stamp coins", game.Service<IBalanceProvider>().GetBalance(Currency.Stamp), user.PremiumAccount.StampCoins),
            ("settings", game.Service<ISettingsManager>().Settings, user.Settings),
            ("tutorial", game.Service<IUserManager>().User.TutorialFinished, user.TutorialFinished),
            ("level", game.Service<IUserLevelProvider>().Level!.Level, user.CurrentLevel),
            ("experience", game.Service<IUserLevelProvider>().Level!.Xp, user.CurrentXp),
            ("balance", Balances(game.Service<IBalanceProvider>()), user.Balance),
            ("popularity", Drawn(game.Popularity), Drawn(popularity)),
            ("statistics", Counted(game.Service<IStatistics>().Stats), Counted(user.Statistics)),
            ("warehouse", Stock(game.Service<IProductManager>()), Stock(user.Warehouse)),
            ("stack", user.Warehouse.Select(stack => warehouse.GetProductById(stack.Id)).Where(IsFilled), user.Warehouse.Where(IsFilled)),
            ("feature", Features(game.Service<IUnlockManager>().IsFeatureUnlocked), Features(user.UnlockedObjects.Contains)),
            ("task", Told(game.Service<ITaskManager>().GetTasks()), Told(user.Tasks)),
            ("redeemed tasks", game.Service<ITaskManager>().GetRedeemedTasks().Select(task => $"{task.TaskTemplateId}").ToHashSet(),
                user.RedeemedTasks.ToHashSet()),
            ("event", game.Service<IEventManager>().CurrentEvents.Where(IsOfCalendar).ToDictionary(joined => joined.EventId, joined => joined.Active),
                user.Events.ToDictionary(joined => joined.EventId, joined => joined.Active)),
            ("rewards of events", Bought(game.Service<IEventManager>().EventShop), Bought(user.EventShop)),
            ("doors of the calendar", game.Service<IUserManager>().User.RedeemedEventCalendarDays.ToHashSet(),
                user.RedeemedEventCalendarDays.ToHashSet()),
            ("zoo rank", game.Service<IZazLevelManager>().ZazLevel, user.ZazLevel),
            ("achievement",
                game.Service<IAchievementManager>().GetFinishedAchievements().ToDictionary(done => $"{done.Id}", done => done.Level),
                user.AchievementProgress?.ToDictionary(done => $"{done.Id}", done => done.Level)),
            ("open parks", game.Service<IAllParksManager>().UnlockedParks.ToHashSet(), user.UnlockedParks.ToHashSet()),
            ("parks for sale", game.Service<IAllParksManager>().AvailableParks.ToHashSet(), user.AvailableParks.ToHashSet()),
            ("collections", Album(game.Service<IProductCollectionManager>()), Album(user.AvailableCollections, user.RedeemedCollections)),
            ("park", things.Select(thing => thing.Data), stored.GetAllObjectsPackageWise().SelectMany(kind => kind)),
            ("guest", game.Service<INPCManager>().OownNPCs, user.NPCs),
            ("land", park.UnlockedExtensions?.ToHashSet(), stored.UnlockedExtensions?.ToHashSet()),
            ("terrain", Painted(game, game.Service<ITerrainManager>().GetSerializedTerrainData()), Painted(game, stored.Terrain)),
            ("staff", park.EmployeeTeams, stored.EmployeeTeams),
            ("patients on offer", Patients(offer), offer.IsValid() ? Patients(user.RehabShopOffer) : null),
            ("wishes", Wishes(park), Wishes(stored)),
            ("litter", waste.PendingWaste + waste.SpawnedWaste, stored.PendingWaste),
            ("card pack", Packs(game.Service<IBoosterManager>().GetCurrentUserBooster()), Packs(user.Boosters)),
            ("opened shells", Shells(shells.ShellgameUserData, shells.ActiveShellgame), Shells(user.ShellgameUserData, shells.ActiveShellgame)),
            ("video points", ads.AdInfos.VideoPoints, user.VideoAdPoints),
            ("place of", Places(game, things, ShownAt), Places(game, things, StoredAt)),
        ];
        // One line can give many differences, each with a path that begins with the line's name: a
        // wallet of 500 against 499 gives "balance default". The filters go by these paths, so
        // renaming "park" or "task" in the table, or the members they end with, would bring back
        // the differences that are dropped here.
        return lines.SelectMany(line => Comparison.Differences(line.Name, line.Game, line.Server)).Where(found => !IsOnItsWay(game, found))
            .Where(found => !IsTurnOfAnimal(found) && !IsForSale(game, found) && !IsOfferedChallenge(found));
    }

    /// <summary>Animals look wherever they like, so the game never reads how one was set down.</summary>
    private static bool IsTurnOfAnimal(Difference found) => found.Path.StartsWith("park animal_") && found.Path.EndsWith(" Rotation");

    /// <summary>Whether the player could do a challenge that he hasn't taken up yet is judged at each login.</summary>
    private static bool IsOfferedChallenge(Difference found) =>
        found is { Game: null, Server: string } or { Game: string, Server: null } && $"{found.Game}{found.Server}".StartsWith($"{TaskState.Active},")
        && (found.Path.StartsWith("task challenge_") || found.Path.StartsWith("task event_"));

    /// <summary>Places of the nursery that are still to be bought are known to the game alone.</summary>
    private static bool IsForSale(TestGame game, Difference found) => game.Service<IBreedingManager>().BreedingSlots
        .Any(slot => slot.Locked && found.Path.EndsWith($"BreedingSlots {slot.Id}"));

    /// <summary>The server has in the till at once what newcomers are still carrying there; all else is rounding.</summary>
    private static bool IsOnItsWay(TestGame game, Difference found) => found.Path.EndsWith("TicketOfficeInfo Money") &&
        Math.Abs((double)found.Server! - (double)found.Game! - game.Service<ITicketOfficeManager>().PendingMoney) < 0.02;

    /// <summary>The Animal Hospital has no visitors, and its popularity is not followed.</summary>
    private static long? Drawn(long popularity) => BaseParkManager.InRehab ? null : popularity;

    /// <summary>An offer that has run out is replaced at the next refresh.</summary>
    private static Dictionary<string, bool>? Patients(VORehabShopOffer? offer) =>
        offer.IsValid() ? offer.Offers.ToDictionary(patient => $"{patient.Id}", patient => patient.WasBought) : null;

    /// <summary>With the start counts of what is counted by statistics.</summary>
    private static Dictionary<string, string> Told(IEnumerable<ITask> tasks) => tasks.ToDictionary(
        task => $"{task.TaskTemplateId ?? task.DailyTaskTemplateId} {task.Id}",
        task => $"{task.State}, followed: {task.Follow}, read: {task.Read}, from " + string.Join(' ',
            task.Conditions.OfType<StatisticChangedCondition>().Select(condition => Math.Max(0, condition.StartCount))));

    /// <summary>What a test makes up has no date.</summary>
    private static bool IsOfCalendar(IUserEvent joined) => joined.Template?.StartDate is not null;

    /// <summary>
    /// A reward that one side lists with 0 bought and the other doesn't list at all is no
    /// difference, because Comparison takes 0 for missing.
    /// </summary>
    private static Dictionary<string, uint> Bought(List<VOEventReward> rewards) =>
        rewards.ToDictionary(reward => reward.RewardId, reward => reward.BuyAmount);

    /// <summary>
    /// Keyed by type, so that the order of the list doesn't matter; a type listed twice would
    /// throw.
    /// </summary>
    private static Dictionary<string, float> Wishes(VOPark park) =>
        park.PurchaseInfo.PurchaseTypes.ToDictionary(wanted => $"{wanted.Type}", wanted => wanted.Value);

    /// <summary>
    /// Reads what the interface declares, whatever class stands behind it on either side. A new
    /// member of IPremiumAccount is compared at once, even one without a setter, which Comparison
    /// would pass over in a plain object.
    /// </summary>
    private static Dictionary<string, object?> Account(IPremiumAccount account) =>
        typeof(IPremiumAccount).GetProperties().ToDictionary(member => member.Name, member => member.GetValue(account));

    /// <summary>Stamp coins are part of the premium account.</summary>
    private static Dictionary<string, long> Balances(IBalanceProvider balances) => Enum.GetValues<Currency>()
        .Where(currency => currency != Currency.Stamp).ToDictionary(currency => $"{currency}".ToLowerInvariant(), balances.GetBalance);

    /// <summary>
    /// Without the game's notes to itself that a park has been filled or a window opened, and the days in a row: the login that is
    /// compared may be the first of its day.
    /// </summary>
    private static Dictionary<string, float> Counted(IReadOnlyDictionary<string, float> counters) =>
        counters.Where(counter => !counter.Key.StartsWith("enclosure_cells_update_") && !counter.Key.StartsWith("window_opened_")
                && counter.Key != StatisticTypes.TYPE_PLAYED_IN_ROW)
            .ToDictionary();

    /// <summary>
    /// Lists each product that has a template, with 0 for those the player lacks. The server's side
    /// names only what is stored, which agrees since 0 counts as missing.
    /// </summary>
    private static Dictionary<string, int> Stock(IProductManager products) => products.GetTemplates()
        .Select(product => $"{product.Id}").ToDictionary(product => product, products.GetWarehouse().GetProductCount);

    /// <summary>
    /// A product may lie in several stacks, and the game's side has one number for each product:
    /// stacks of 3 and 2 become 5.
    /// </summary>
    private static Dictionary<string, int> Stock(List<VOUserProduct> stacks) =>
        stacks.AggregateBy(stack => stack.ProductId, 0, (sum, stack) => sum + stack.Count).ToDictionary();

    /// <summary>Without the visitors, whom most tests lock out.</summary>
    private static Dictionary<string, bool> Features(Func<UnlockableFeature, bool> isOpen) =>
        Enum.GetValues<UnlockableFeature>().Except([UnlockableFeature.Visitors]).ToDictionary(feature => feature.Key, isOpen);

    /// <summary>Cell by cell, as far as the park can reach. What is on the screen counts, unless it is wet paint or another park.</summary>
    private static Dictionary<string, string> Painted(TestGame game, Dictionary<string, byte[]>? terrains)
    {
        // Both sides of the line ask this of the same game, so both come out empty together and
        // the terrain is passed over.
        if (!game.Service<IInstanceManager>().IsOwn || game.Service<IInputManager>().GetCurrentInputMode() is EditTerrainInputMode)
            return [];

        // The bounds cut off cells that lie beyond the land within reach, and the base terrain is
        // left out because it is what a cell has when nothing else is painted there.
        var (land, usual) = (game.Service<IExtensionManager>().GetAccessibleBounds(), game.Service<ITerrainManager>().GetBaseTerrain().Id);
        // Each painted part becomes single cells, moved back by the margin to their place in the
        // park; X2 and Y2 themselves are already outside. Cells are the keys, so two sides that
        // cut the same paint into different parts still agree. A cell that came up twice would
        // make ToDictionary throw. Terrain that is null or can't be read counts as unpainted.
        return (from terrain in terrains ?? []
                where terrain.Key != $"{usual}"
                from part in TerrainBlob.Read(terrain.Value) ?? []
                from cell in new CellSet(part.X - TerrainBlob.Margin, part.Y - TerrainBlob.Margin, part.Width, part.Height)
                where cell.X < land.X2 && cell.Y < land.Y2
                select ($"{cell}", terrain.Key)).ToDictionary();
    }

    /// <summary>
    /// Redeemed packs are left out on both sides, so it doesn't matter which side still keeps them.
    /// The cards form one text, such as "a (open) b", in which their order counts as well.
    /// </summary>
    private static Dictionary<string, string> Packs(List<VOBooster> packs) => packs.Where(static pack => !pack.Redeemed).ToDictionary(
        pack => $"{pack.TemplateId} {pack.Id}",
        pack => string.Join(' ', pack.Items.Select(static card => $"{card.ProductId}{(card.Opened ? " (open)" : "")}")));

    /// <summary>The server forgets former games when the next one is played.</summary>
    private static string Shells(ShellgameUserData? player, ShellgameConfig? played) =>
        $"{string.Join(' ', player?.OpenedShells.Where(shell => shell.ShellgameId == played?.Id).Select(static shell => shell.ShellId) ?? [])}, "
        + $"bought {string.Join(' ', player?.BoughtOffers.Where(offer => offer.ShellgameId == played?.Id).Select(static offer => offer.ShellId) ?? [])}";

    /// <summary>
    /// Only collections that are available get an entry, to match the server's list of open ones;
    /// the value says whether each is redeemed.
    /// </summary>
    private static Dictionary<string, bool> Album(IProductCollectionManager album) => album.GetCollectionsUnfiltered()
        .Select(collection => collection.Id).Where(album.IsCollectionAvailable).ToDictionary(id => id, album.IsCollectionRedeemed);

    /// <summary>
    /// Starts from the open collections, so an id that is only among the redeemed ones gets no
    /// entry.
    /// </summary>
    private static Dictionary<string, bool> Album(List<string> open, List<string> redeemed) =>
        open.ToDictionary(id => id, redeemed.Contains);

    /// <summary>
    /// Null is what a lookup gives for a stack the game doesn't have. Empty stacks are dropped as
    /// well, so one kept with 0 on one side only is no difference.
    /// </summary>
    private static bool IsFilled(IUserProduct? stack) => stack is { Count: > 0 };

    /// <summary>A thing stands where its record says, unless it walks about or the player is moving something.</summary>
    private static Dictionary<string, string> Places(
        TestGame game, List<ParkObjectDataProvider> things, Func<ParkObjectDataProvider, string> place) => things
        .Where(thing => thing is not AnimalDataProvider && game.Service<IInputManager>().IsDefaultInputMode())
        .DistinctBy(thing => thing.Id).ToDictionary(thing => $"{thing.TemplateName} {thing.Id}", place);

    /// <summary>
    /// The cell writes itself as "[31:34]", and StoredAt has to build exactly that form, as the two
    /// are compared as text.
    /// </summary>
    private static string ShownAt(ParkObjectDataProvider thing) => $"{thing.Owner.Spatial.Cell} turned by {thing.Owner.Spatial.Rotation:0}";

    /// <summary>
    /// This is the game's own record, not the login's; whether the record matches the server is
    /// seen in the line for the park. Rotation is rounded to whole numbers as in ShownAt, so 89.6
    /// and 90 agree.
    /// </summary>
    private static string StoredAt(ParkObjectDataProvider thing) =>
        $"[{thing.Data.cell_x}:{thing.Data.cell_y}] turned by {thing.Data.Rotation:0}";
}
