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

    protected override long? SecondsLeft => Game.TimeUntilNextCycle;

    private IShellgameManager Game => Services.GetService<IShellgameManager>();

    public override void OnClick() => Game.OpenShellgameWindow();
}
