using Halvorn.Core.DataBinding;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit.Buttons;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>A locked button whose feature the player can buy, from the level that its first price asks for.</summary>
public class UnlockableButtonWithPrice : UnlockableButton, IViewModel
{
    /// <summary>At least one. The server takes only those that are named after the feature: "unlock_shop", "unlock_shop_premium".</summary>
    public string[] BuyOptionIds { get; set; } = [];

    public string SelectPriceTextLocaKey { get; set; } = "";
    public string PopupIcon { get; set; } = "lock";
    public LevelLockComponent? LevelLock { get; set; }

    private static IPaymentManager Payments => ServiceLocator.GetService<IPaymentManager>();

    private int MinLevel => Payments.GetBuyOption(BuyOptionIds[0]).MinLevel;
    private bool LevelTooLow => ServiceLocator.GetService<IUserLevelProvider>().Level?.Level is not { } level || level < MinLevel;

    public override void ShowLockedPopup()
    {
        if (LevelTooLow)
        {
            ShowText(PopupIcon);
            return;
        }
        var request = new UnlockFeatureRequest(Feature, BuyOptionIds);
        request.ShowSelectFromMultiplePopup(
            ToolTipTitle ?? "", Loca.Get(SelectPriceTextLocaKey), () => Payments.ExecuteRequest(request), PopupIcon);
    }

    protected override void OnUnlockedSet(bool unlocked, bool initial)
    {
        base.OnUnlockedSet(unlocked, initial);
        LevelLock?.Object.ActiveSelf = !unlocked;
        if (!unlocked) LevelLock?.Refresh(MinLevel, LevelTooLow ? LevelLockState.Locked : LevelLockState.Unlocked);
    }
}
