/*
 * Asks the server for the gifts of one friend, or of everybody if there is no friend, and fills
 * the warehouse only once the answer has come. ExecuteCommand is therefore empty, and the work is
 * done in ActionDone.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rendering.Effects;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>The player takes what a friend has sent, or all friends. The server's answer says what that is.</summary>
public sealed class CollectFriendGiftCommand : AbstractCommand
{
    private readonly IFriend? friend;
    private readonly Action onCollected;

    public CollectFriendGiftCommand(IFriend? friend, Action onCollected) =>
        (this.friend, this.onCollected, BatchCategory) = (friend, onCollected, BatchType.Instant);

    public override string CommandName => "collectFriendGifts";

    public override void ActionDone(ExecutionBatchResult result)
    {
        // Comes before the answer is read, so the caller hears of the end even if no gifts came
        // back.
        onCollected();
        if (result.Data?["received_gifts"]?.Read<VOFriendGiftList>() is not { } gifts) return;
        var products = ServiceLocator.GetService<IProductManager>();
        // Products and stacks belong together by position, and Zip ends with the shorter list.
        foreach (var (product, stack) in gifts.ProductIds.Zip(gifts.UserProductIds))
        {
            products.GetWarehouse().AddProduct(product, 1, increaseXpCount: true, userProductId: stack);
            EffectsHelper.PlayDropProduct(Bus, products.GetTemplate(product), playDrop: true);
        }
    }

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        if (friend is not null) data.Add("friend_id", friend.Id);
    }
}
