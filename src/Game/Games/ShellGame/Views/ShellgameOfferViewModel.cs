/*
 * Shows the offer of one shell and passes a click on to the manager, which asks the player and
 * handles the payment. ShowShell has to come first, since Buy does nothing without a shell.
 * Discounted affects only what Buy passes on, not the price shown here.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>The offer of a shell, in two cells if it is more than one piece.</summary>
public sealed class ShellgameOfferViewModel : ViewModelBehavior
{
    public List<ActionViewModel> ActionViewModels { get; } = [];
    public PriceDisplayConfig PriceDisplay = null!;
    public SceneObject Plus = null!;

    /// <summary>Who buys here pays less.</summary>
    public bool Discounted { get; set; }

    public Shell? Shell { get; private set; }

    public void ShowShell(Shell shell)
    {
        Shell = shell;
        foreach (var cell in ActionViewModels) cell.Action = shell.Offer;
        // The second cell takes the larger half: 5 pieces are shown as 2 and 3. A single piece
        // gives 0 and 1, and the first cell and the plus are hidden.
        var amount = shell.Offer.Amount;
        ActionViewModels[0].Object.ActiveSelf = Plus.ActiveSelf = amount > 1;
        ActionViewModels[0].Amount!.Content = Loca.Get("item_amount", "amount", $"{amount / 2}");
        ActionViewModels[1].Amount!.Content = Loca.Get("item_amount", "amount", $"{(amount + 1) / 2}");
        PriceDisplay.Price = new VOPrice(shell.Price, Currency.Premium);
    }

    [Operation]
    public void Buy()
    {
        if (Shell is not null) Services.GetService<IShellgameManager>().BuyOffer(Shell, Discounted);
    }
}
