/*
 * Previews the rewards of the row named in the window's action and sells that row through the
 * season manager. Init and Buy both read WindowAction, so the window can't be opened without one.
 * Buy closes the window after starting the purchase, and OnClosed then navigates to the track.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.SeasonPass.Track;

/// <summary>Shows all that a row of the season brings, and what it costs. It leads back to the track.</summary>
public sealed class BuySeasonPassWindow : CountdownWindow<BuySeasonPassWindowAction>
{
    public Image Icon = null!;
    public ListConfig Rewards = null!;
    public Button BuyButton = null!;

    protected override EpochTime? Deadline => Season.UserData.ExpireStandard;

    private ISeasonPassManager Season => Services.GetService<ISeasonPassManager>();

    [Operation]
    public void Buy()
    {
        Season.BuyTier(WindowAction!.Type);
        OnCloseClicked();
    }

    public override void OnClosed()
    {
        base.OnClosed();
        Bus.Publish(new Navigate(this, typeof(SeasonPassWindow)));
    }

    protected override void Init()
    {
        base.Init();
        var type = WindowAction!.Type;
        // The whole key is lowered, so Premium gives buy_season_pass_premium_window_title.
        Frame!.Title = Loca.Get($"buy_season_pass_{type}_window_title".ToLowerInvariant());
        // The last reward is fetched apart from the row and put at its end. OfType drops it if it
        // is null.
        Rewards.ShowRewards(
            [.. Season.GetSeasonPassOfType(type).Append(Season.GetLastRewardOfType(type)).OfType<SeasonPassRewardData>()
                .Select(static reward => reward.RewardAction)]);
        // Without a package the icon and the label are left as they are.
        if (Season.GetPackage(type) is not { } package) return;
        Icon.ShowIcon(package.Icon);
        BuyButton.Label = package.PriceText;
    }
}
