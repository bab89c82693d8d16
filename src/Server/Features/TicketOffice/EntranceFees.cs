/*
 * Empties the park's ticket office on the player's command and pays extra if a video was watched.
 * The collected sum and the till's content go to the takings, and what they return becomes the new
 * content. The video is counted before its bonus is paid, so an exception there leaves the bonus
 * out.
 */
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.TicketOffice;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Stores;
using Halvorn.Fennic.Server.Features.Videos;

namespace Halvorn.Fennic.Server.Features.TicketOffice;

/// <summary>What visitors have paid at the entrance, until the player collects it.</summary>
internal sealed class EntranceFees(Takings takings, Payments payments, VideoRewards videos, GameConstants constants) : IFeature
{
    [Command]
    public void CollectTicketOffice(Player player, int collectedMoney, bool videoWatched = false, string videoHash = "", long timestamp = 0)
    {
        // The first building with a till counts, and further ones are ignored.
        var till = player.Park.Buildings.Select(building => building.TicketOfficeInfo).FirstOrDefault(till => till is not null)
            ?? throw new Refusal("There is no ticket office.");
        till.Money = takings.Collect(player, till.Money, collectedMoney, Perk.TicketOfficeMoney);
        if (!videoWatched) return;
        videos.Count(player, videoHash, timestamp);
        payments.Give(player, Admission.VideoBonus(collectedMoney, (float)constants[Admission.VideoShare]));
    }
}
