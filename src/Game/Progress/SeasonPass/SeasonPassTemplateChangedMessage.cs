using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>A new season has begun for the player.</summary>
public sealed class SeasonPassTemplateChangedMessage(object sender, VOSeasonPass season) : MessageBase(sender)
{
    public VOSeasonPass SeasonPassTemplate => season;
}
