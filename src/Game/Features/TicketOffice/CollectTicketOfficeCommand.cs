/*
 * Empties the till of its whole coins and credits them to the player, with a bonus if he has
 * watched a video. ExecuteCommand must run before AddTransferData, which reports the amount it
 * took.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Stores.Tills;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.TicketOffice;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <summary>The player takes the whole coins out of the till at the entrance.</summary>
public sealed class CollectTicketOfficeCommand(BuildingDataProvider office, bool videoWatched) : AbstractCommand
{
    /// <summary>
    /// Kept because the till no longer shows the amount once it has been emptied.
    /// </summary>
    private int collected;

    public override string CommandName => "collectTicketOffice";

    protected override void ExecuteCommand()
    {
        var till = office.Data.TicketOfficeInfo!;
        collected = Takings.Whole(till.Money);
        // The fraction stays in the till: 12.7 leaves 0.7.
        till.Money -= collected;
        if (videoWatched) ServiceLocator.GetService<IAdsManager>().BonusAdInfos.VideoWatched();
        // The perk raises only the coins themselves, while the video bonus is reckoned from the
        // unraised amount.
        Takings.Credit(
            office.Owner, ModifierProvider.Current.Raised(Perk.TicketOfficeMoney, collected),
            videoWatched ? Admission.VideoBonus(collected, Const.Get(Admission.VideoShare)) : 0);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("collected_money", collected);
        data.Add("video_watched", videoWatched);
        if (videoWatched) VideoClaim.AddTo(data);
    }
}
