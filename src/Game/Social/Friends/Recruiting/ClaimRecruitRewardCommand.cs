/*
 * Books a recruiting reward as claimed, grants it on the client and reports both to the server.
 * ExecuteCommand does the granting and keeps what it created in product or addedBoosters;
 * AddTransferData reads these fields, so it has to run after it. The caller must make sure
 * beforehand that the reward may be claimed, as RecruitRewardViewModel does.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>The player takes a reward for having brought others into the game.</summary>
public sealed class ClaimRecruitRewardCommand : AbstractCommand
{
    private const string Money = "currency";

    private readonly RecruitRewardTemplate rewardTemplate;
    private readonly IProductManager products = ServiceLocator.GetService<IProductManager>();
    private List<MongoId> addedBoosters = [];
    private IUserProduct? product;

    public ClaimRecruitRewardCommand(RecruitRewardTemplate rewardTemplate) =>
        (this.rewardTemplate, BatchCategory) = (rewardTemplate, BatchType.Instant);

    public override string CommandName => "claimRecruitReward";

    private RecruitReward Reward => rewardTemplate.Reward;
    private string RewardId => RecruitTerms.RewardId(rewardTemplate.RequiredPoints);

    protected override void ExecuteCommand()
    {
        // RecruitData must be present here. The id added is the one that RecruitRewardViewModel
        // looks up to tick the reward.
        ServiceLocator.GetService<IUserManager>().User.RecruitData!.RewardsClaimed.Add(RewardId);
        switch (Reward.Type)
        {
            // The guard lets Premium and Default through; another currency matches no case.
            case RecruitReward.BALANCE when Reward.Currency is Currency.Premium or Currency.Default:
                ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new() { [Reward.Currency] = Reward.Amount });
                EffectsHelper.PlayMove(
                    Bus, Reward.Currency.IconName, Reward.Amount, default, BalanceWidget.GetDropLocationForCurrency(Reward.Currency));
                break;
            case RecruitReward.PRODUCT:
                product = products.GetWarehouse().AddProduct(Reward.ProductId!, Reward.Amount, increaseXpCount: false);
                break;
            case RecruitReward.BOOSTER:
                var boosters = ServiceLocator.GetService<IBoosterManager>();
                // AddBooster is called once per pack, so an Amount of 3 yields three ids for the
                // server.
                addedBoosters = [.. Enumerable.Range(0, Reward.Amount).Select(_ => boosters.AddBooster(Reward.BoosterId!).Id)];
                break;
        }
        if (Reward.ShownProduct is { } shown) EffectsHelper.PlayDropProduct(Bus, products.GetTemplate(shown), playDrop: true);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        if (Reward.Type == RecruitReward.BOOSTER) data.Add("booster_ids", addedBoosters);
        else
        {
            // Product stays null unless a PRODUCT reward was granted, so money sends "currency" in
            // both fields, while a product sends its template id and the id of the warehouse
            // entry.
            data.Add("product_id", product is null ? Money : Reward.ProductId);
            data.Add("user_product_id", product is null ? Money : product.Id);
        }
        data.Add("reward_id", RewardId);
    }
}
