using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>Leads to the shell game as long as there is something to do in it.</summary>
public sealed class ShellgameIcon : EyeCatcher
{
    protected override bool MayShow => Game.ActiveShellgame is { } game
        && Services.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.Shellgame)
        && !(Game.ShellOpenedThisCycle && Game.OfferHasBeenBought(Game.LastOpenedShell!.ShellId))
        && Game.GetBoughtOffersForActiveShellgame().Count < game.Shells.Count;

    /// <summary>The same as in the window: how long the next shell has to wait, how long shells can be opened, or how long the offers stay.</summary>
    protected override long? SecondsLeft => Game is { OnCooldown: false, TimeUntilLastCycle: > 0 and var left } ? left : Game.TimeUntilNextCycle;

    private IShellgameManager Game => Services.GetService<IShellgameManager>();

    public override void OnClick() => Game.OpenShellgameWindow();
}
