using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Games.ShellGame.Motions;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>A cup with what it covers: the reward of a shell and its offer, as far as they are still to be had.</summary>
public sealed class ShellgameCup : ViewModelBehavior
{
    private Shell? shell;

    /// <summary>The cup itself.</summary>
    public Control Button = null!;

    /// <summary>What lies beneath it, and the light around that.</summary>
    public Element Things = null!, Glow = null!;

    public ActionViewModel RewardDisplay = null!, OfferDisplay = null!;

    /// <summary>Of the offer, for who opens the shell.</summary>
    public PriceDisplayConfig OfferPrice = null!;

    public SceneObject Plus = null!, RewardsParent = null!, Particles = null!;

    public ShellgameCupsDisplay Display { get; set; } = null!;

    public CupTween CupTween => field ??= new(Button, Things, Glow, Particles);
    public Element Place => Object.Find<Element>()!;
    public bool HasShell => shell is not null;

    private static IShellgameManager Game => ServiceLocator.GetService<IShellgameManager>();

    public void DisplayShell(Shell? shown)
    {
        shell = shown;
        Button.Interactable = false;
        RewardsParent.ActiveSelf = shown is not null && !Game.OfferHasBeenBought(shown.ShellId);
        if (shown is null) return;
        OfferDisplay.Action = shown.Offer;
        OfferPrice.Price = new VOPrice(shown.DiscountedPrice, Currency.Premium);
        RewardDisplay.Action = Game.ShellHasBeenOpened(shown.ShellId) ? null : new[] { shown.Reward }.AsRewards().FirstOrDefault();
        Plus.ActiveSelf = RewardDisplay.Action is not null;
    }

    [Operation]
    public void Select()
    {
        if (shell is null) return;
        Display.HoldBalance(true);
        if (!Game.OpenShell(shell)) return;
        (Game.SelectedShell, Game.RewardEffectPlayed) = (shell, false);
        Display.Open(this);
    }
}
