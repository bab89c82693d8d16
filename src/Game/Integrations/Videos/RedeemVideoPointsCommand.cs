/*
 * Books nothing ahead of the server: ExecuteCommand stays empty, and ActionDone takes the number
 * of diamonds from the answer, subtracts their price in points, adds them to the balance and then
 * tells the player.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Rules.Videos;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>The player trades each full set of points for a diamond. Nothing changes until the server has agreed.</summary>
public sealed class RedeemVideoPointsCommand : AbstractCommand
{
    private readonly UserAdInfos adInfos;

    public RedeemVideoPointsCommand(UserAdInfos adInfos) => (this.adInfos, BatchCategory) = (adInfos, BatchType.Instant);

    public override string CommandName => "redeemVideoPoints";

    public override void ActionDone(ExecutionBatchResult result)
    {
        // A second click finds no points left.
        if ((int?)result.Data?["premium"] is not (> 0 and var premium)) return;

        // The price follows from the diamonds granted, so a remainder stays: with 5 points per
        // diamond, 13 points and a grant of 2 leave 3. The setter also runs OnVideosChanged.
        adInfos.VideoPoints -= premium * (int)Const.Get(VideoAllowance.PointsPerPremium);
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new BalanceChange(premiumAmount: premium));
        Bus.Show(new ShowTextMessage(
            this, Loca.Get("popup_payment_video_successful_text"), Loca.Get("popup_payment_successful_title"), "icon_currency_premium"));
    }

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("action_params", null);
}
