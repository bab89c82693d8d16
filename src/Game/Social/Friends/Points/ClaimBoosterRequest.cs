/*
 * Pays for a pack with friend points and adds it to the player's boosters. The price is read from
 * the game constants when the request is constructed, and the cast drops any fraction.
 * ExecuteCommand has to run before AddTransferData, which sends the id of the pack created there.
 */
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>Buys a pack of cards with friend points.</summary>
public sealed class ClaimBoosterRequest(IBoosterTemplate template, IBoosterManager boosterManager)
    : BasePaymentRequest(new VOPrice((long)Const.Get(Friendship.PackPrice), Currency.Friend_point))
{
    private IBooster? booster;

    public override string CommandName => "claimFriendBooster";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        booster = boosterManager.AddBooster($"{template.Id}");
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("booster_instance_id", booster!.Id);
    }
}
