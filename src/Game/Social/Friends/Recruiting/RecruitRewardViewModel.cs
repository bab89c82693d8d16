/*
 * Presents one recruiting reward with its picture, amount and required points, and lets the player
 * claim it. Init picks the template by RewardIndex and fills in what doesn't change; Refresh sets
 * the tick and the glow from the user's RecruitData. It runs at the start, after a click and
 * whenever new recruiting data is announced.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>A reward for recruiting: it glows when it can be taken, and is ticked from then on.</summary>
public sealed class RecruitRewardViewModel : ViewModelBehavior
{
    private IUserManager userManager = null!;
    private RecruitRewardTemplate rewardTemplate = null!;

    public SceneObject IconCheck = null!, Glow = null!;
    public Text ProductCount = null!, PointNumber = null!;
    public ProductImage ProductImage = null!;
    public Card Tile = null!;

    /// <summary>Its place among all the rewards.</summary>
    public int RewardIndex { get; set; }

    /// <summary>
    /// Without recruiting data the comparison yields false, so nothing is ticked.
    /// </summary>
    private bool WasRewarded => userManager.User.RecruitData?.RewardsClaimed
        .Contains(RecruitTerms.RewardId(rewardTemplate.RequiredPoints)) == true;

    private bool IsClaimable => userManager.User.RecruitData is { } data
        && RecruitTerms.MayClaim(data.RecruitPoints, rewardTemplate.RequiredPoints, data.RewardsClaimed);

    [Operation]
    public void ClaimRecruitReward()
    {
        // The condition is checked again on the click, since the command grants the reward without
        // asking. Refresh then shows the tick from the entry that the command has added.
        if (IsClaimable) new ClaimRecruitRewardCommand(rewardTemplate).Execute();
        Refresh();
    }

    protected override void registerServices()
    {
        base.registerServices();
        userManager = Services.GetService<IUserManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<RecruitDataReceivedMessage>(_ => Refresh());
        // RewardIndex must be set before Init, and the templates must be loaded, or the index is
        // out of range. Index 0 is the reward with the fewest points.
        rewardTemplate = Services.GetService<IRecruitManager>().RecruitReward[RewardIndex];
        var reward = rewardTemplate.Reward;
        // Money has no ShownProduct and gets the icon of its currency instead.
        if (reward.ShownProduct is { } product) ProductImage.Product = Services.GetService<IProductManager>().FindTemplate(product);
        else ProductImage.Image.ShowIcon(Icons.GetIconForCurrency(reward.Currency));
        (PointNumber.Content, ProductCount.Content) = (Text(rewardTemplate.RequiredPoints), Text(reward.Amount));
        Refresh();
    }

    private static string Text(int number) => number.ToString(CultureInfo.CurrentCulture);

    private void Refresh() => (IconCheck.ActiveSelf, Glow.ActiveSelf, Tile.Chosen) = (WasRewarded, IsClaimable, IsClaimable);
}
