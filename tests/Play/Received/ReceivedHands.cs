using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Tests.Play.Received;

/// <summary>What a player does with what has arrived for him.</summary>
internal static class ReceivedHands
{
    /// <summary>Clicks on a product in the popup that shows it to him.</summary>
    public static void ClickReceived(this TestGame game, string product)
    {
        var popup = game.Popup<ExternalRewardReceivedNotification>();
        game.Run(1);
        var gift = popup.Object.FindAllBelow<ReceivedRewardView>()
            .First(view => view.Reward.Action is AddProductAction gift && gift.ProductId == $"product_{product}");
        game.Click(gift.Object.Find<Element>()!);
    }
}
