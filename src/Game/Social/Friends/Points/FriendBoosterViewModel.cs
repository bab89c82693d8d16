/*
 * Shows the way to the next pack and opens one on request. The numbers come from FriendPacks, and
 * the bar and button are redrawn at the start, after a click and whenever the balance or the
 * number of boosters changes. A click uses up a pack the player owns before it buys another, and a
 * purchase that is refused opens nothing.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Boosters.Commands;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Effects;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>How far the friend points reach for the next pack of cards, and the button that opens it.</summary>
public class FriendBoosterViewModel : ViewModelBehavior, ITextToolTipProvider
{
    private IBoosterManager boosterManager = null!;

    public ProgressBar FriendsHelpedBar = null!;
    public Button ClaimBoosterButton = null!;
    public SceneObject SparkleEffect = null!;

    public virtual string? ToolTipTitle => null;

    /// <summary>
    /// Null while a pack can be had, so the tip only tells what is missing: 7 points at a price of
    /// 10 give 3.
    /// </summary>
    public virtual string? ToolTipText => FriendPacks.Claimable > 0 ? null : Loca.Get(
        "tt_friend_booster_button", "missing_amount", StringUtils.FormatNumber(FriendPacks.Price - FriendPacks.Points));

    [Operation]
    public void OnClaimBooster()
    {
        // Leaves before anything is paid if the pack has no template.
        if (boosterManager.FindTemplate(Friendship.Pack) is not { } template) return;
        // An owned pack skips the payment altogether. Otherwise ClaimBoosterRequest adds the pack
        // as it executes, and the search in ExecuteOpenCommand relies on finding it.
        if (FriendPacks.Owned > 0 || Services.GetService<IPaymentManager>().ExecuteRequest(new ClaimBoosterRequest(template, boosterManager)))
            ExecuteOpenCommand($"{template.Id}");
        UpdateFriendsHelpedBar();
    }

    protected override void registerServices()
    {
        base.registerServices();
        boosterManager = Services.GetService<IBoosterManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<BalanceChanged>(_ => UpdateFriendsHelpedBar());
        ListenTo<BoosterAmountChangedMessage>(_ => UpdateFriendsHelpedBar());
        UpdateFriendsHelpedBar();
    }

    private void ExecuteOpenCommand(string templateId)
    {
        var pack = boosterManager.GetCurrentUserBooster()
            .Find(pack => pack.TemplateId == templateId && pack is { Opened: false, Redeemed: false });
        // A pack that is already opening gets no second command, but OnBoosterClaimed is called in
        // any case.
        if (pack is { isOpening: false }) new OpenBoosterCommand(pack, boosterManager).Execute();
        Object.Call("OnBoosterClaimed");
    }

    private void UpdateFriendsHelpedBar()
    {
        var (price, claimable) = (FriendPacks.Price, FriendPacks.Claimable);
        // Capped at the price, so 23 points at a price of 10 show a full bar of 10, while the
        // button counts 2 packs plus those owned.
        FriendsHelpedBar.UpdateCurrentAndMaxAmount(Math.Min(FriendPacks.Points, price), price);
        ClaimBoosterButton.Label = Loca.Get("open_friend_booster_button_text", "amount", StringUtils.FormatNumber(claimable));
        // One condition drives all three, so they can't disagree. A Wiggle must be found from the
        // button's object, or this line throws.
        ClaimBoosterButton.Interactable = SparkleEffect.ActiveSelf = ClaimBoosterButton.Object.Find<Wiggle>()!.Enabled = claimable > 0;
    }
}
