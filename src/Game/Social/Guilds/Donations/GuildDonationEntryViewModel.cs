/*
 * Fills a ranking row with a member's name and formatted amount; a null entry empties both texts,
 * so nothing from an earlier entry stays behind.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Shows what a member has given.</summary>
public sealed class GuildDonationEntryViewModel : ViewModelBehavior
{
    public Text Username = null!, Donation = null!;

    public void SetData(GuildDonationRankingEntry? entry)
    {
        Username.Content = entry?.Name ?? "";
        Donation.Content = entry is null ? "" : StringUtils.FormatNumber(entry.Amount);
    }
}
