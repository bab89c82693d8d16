using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>Leads to the shell game as long as there is something to do in it.</summary>
public sealed class ShellgameIcon : ViewModelBehavior
{
    /// <summary>It is switched off and on while this goes on looking.</summary>
    public EventButton Button = null!;

    private IShellgameManager Game => Services.GetService<IShellgameManager>();

    private bool MayShow => Game.ActiveShellgame is { } game
        && Services.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.Shellgame)
        && !(Game.ShellOpenedThisCycle && Game.OfferHasBeenBought(Game.LastOpenedShell!.ShellId))
        && Game.GetBoughtOffersForActiveShellgame().Count < game.Shells.Count;

    [Operation]
    public void OnClick() => Game.OpenShellgameWindow();

    protected override void Init()
    {
        base.Init();
        Button.Object.ActiveSelf = false;
        StartTimer(1);
    }

    protected override void OnTimerTick()
    {
        var (shown, before) = (MayShow, Button.Object.ActiveSelf);
        Button.Object.ActiveSelf = shown;
        if (shown) Button.Left = DateUtils.timeSpanString(Game.TimeUntilNextCycle);
        if (shown != before) Bus.Publish(new ToggleEyeCatcherMessage(this, shown));
    }
}
