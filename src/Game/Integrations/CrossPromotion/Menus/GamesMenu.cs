/*
 * Turns the downloaded list into cards and follows a promised install until the server has
 * registered it. ApplyJSONData builds the cards and starts a check, and so does each return to the
 * app. The state of a game lies in Preferences under its package name, as one of two hashes:
 * MarkDownload stores the first, and the check replaces it by the second once the server agrees.
 * After that, the GamesMenus of the popup forget their lists and load them anew.
 */
using System.Collections;
using System.Globalization;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Rules.CrossPromotion;
using Marvet.Helper;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>Lists the publisher's other games, and reports those that the player has installed for a reward.</summary>
public class GamesMenu : CrossPromotionMenu
{
    /// <summary>
    /// An answer has to equal one of these to the letter, or it counts as a failure.
    /// </summary>
    private static readonly string[] Registered = ["""{"status":"OK"}""", """{"status":"ALREADY_INSTALLED"}"""];

    /// <summary>
    /// Set by Forget while the menu isn't running, and used up by OnEnable.
    /// </summary>
    private bool refreshJSONOnEnable;

    protected GameDescriptionList GameDescriptionList { get; } = new();

    /// <summary>Other games that the publisher has for this device.</summary>
    protected int NumberOfInstallableGames { get; private set; }

    /// <summary>
    /// Added to the module's object at first use and found there afterwards, so the menus of a
    /// popup share it.
    /// </summary>
    private WhatsMvtPlugin Plugin => PopUp.Module.Object.Find<WhatsMvtPlugin>() ?? PopUp.Module.Object.Add<WhatsMvtPlugin>();

    public override void BuildURLForJSONData() =>
        DownloadJSONData(GameDescriptionList, $"{BaseURL}crosspromo?os={OsAndStoreHelper.OS}&lang={Language}");

    public override void ApplyJSONData(JSONDataList list)
    {
        // PromoMenu passes its list of texts through here too, which must not rebuild the cards.
        if (list != GameDescriptionList) return;
        ClearContainers();
        var own = PopUp.Module.GameID;
        var games = GameDescriptionList.ListFor(own, MenuMode).ToList();
        // Counted before registered games are dropped. With two games, both registered, no card is
        // left, but PromoMenu still gets 2 and shows its welcome.
        NumberOfInstallableGames = games.Count;
        if (MenuMode == CrossPromotionMenuMode.PromoMenu) games.RemoveAll(game => IsMarked(game, registered: true));
        foreach (var game in games)
            SpawnContainer<PromoContainer>().Show(
                this, game, Plugin.IsAppInstalled(game.Identifier), GameDescriptionList.CurrencyIconOf(own));
        PopUp.Module.StartRoutine(CheckForInstalledGamesFromPromo());
    }

    public override void UpdateContainerLayout(bool landscape) =>
        GridGO.Find<Grid>()!.Cell = landscape ? LandscapeCellSize : PortraitCellSize;

    /// <summary>The player goes to install a game for its reward.</summary>
    public void MarkDownload(string identifier, int target) => Mark(identifier, HashFor(target, registered: false));

    public void LaunchApp(string identifier) => Plugin.LaunchApp(identifier);

    protected override void OnCreate() => World.System<Lifecycle>().PauseChanged += OnPause;

    protected override void OnEnable()
    {
        if (!refreshJSONOnEnable) return;
        refreshJSONOnEnable = false;
        UpdateContent();
    }

    protected override void OnDestroy() => World.System<Lifecycle>().PauseChanged -= OnPause;

    /// <summary>Everything is downloaded anew when it is next in sight.</summary>
    protected virtual void Forget()
    {
        GameDescriptionList.Forget();
        if (Running) UpdateContent();
        else refreshJSONOnEnable = true;
    }

    private void OnPause(bool paused)
    {
        // The player may be back from installing a game.
        if (!paused) PopUp.Module.StartRoutine(CheckForInstalledGamesFromPromo());
    }

    private IEnumerator CheckForInstalledGamesFromPromo()
    {
        var newGameInstalled = false;
        // This may wait for many frames. A list that is read meanwhile takes the place of Items,
        // while the loop keeps to the one it began with.
        foreach (var game in GameDescriptionList.Items)
        {
            // A game that was installed without a mark from MarkDownload is not reported.
            if (!IsMarked(game, registered: false) || !Plugin.IsAppInstalled(game.Identifier)) continue;
            var call = World.System<Http>().Send(HttpCall.Form($"{BaseURL}crosspromo", new Dictionary<string, string>
            {
                ["mode"] = "registerinstall", ["userId"] = PopUp.Module.UserID,
                ["gameId"] = PopUp.Module.GameID.ToString(CultureInfo.InvariantCulture),
                ["targetId"] = game.Id.ToString(CultureInfo.InvariantCulture), ["lang"] = Language,
                ["hash"] = HashFor(game.Id, registered: false),
            }));
            yield return Wait.Until(() => call.Done);
            // The first mark stays after a failure, so the next check tries again.
            if (call.Error is not null || !Registered.Contains(call.Text)) continue;
            // The game no longer has the first mark, so it isn't reported twice, and PromoMenu
            // leaves it out.
            Mark(game.Identifier, HashFor(game.Id, registered: true));
            newGameInstalled = true;
        }
        if (!newGameInstalled) yield break;
        // Stands behind the loop, so that several installs cause one refresh.
        foreach (var menu in PopUp.MenuList.OfType<GamesMenu>()) menu.Forget();
    }

    /// <summary>
    /// User, game and target all go into the hash, so a mark is compared for just these three. The
    /// longer key sets the second mark apart from the first.
    /// </summary>
    private string HashFor(int target, bool registered)
    {
        var key = ServiceLocator.GetService<IConfigDataProvider>().ConfigData.CrossPromotion.InstallKey;
        return CrossPromotionUtils.CalculateHash(PopUp.Module.UserID, PopUp.Module.GameID, target, registered ? $"{key}downloaded" : key);
    }

    private bool IsMarked(GameDescription game, bool registered) =>
        World.System<Preferences>().Text(game.Identifier) == HashFor(game.Id, registered);

    /// <summary>The mark stands under the name of the package. A list that names something else there must not overwrite it.</summary>
    private void Mark(string identifier, string mark)
    {
        var store = World.System<Preferences>();
        // Equal length is the sign of an earlier mark, which may be replaced. A value of another
        // length stays, and nothing is saved.
        if (store.Has(identifier) && store.Text(identifier).Length != mark.Length) return;
        store.Set(identifier, mark);
        store.Save();
    }
}
