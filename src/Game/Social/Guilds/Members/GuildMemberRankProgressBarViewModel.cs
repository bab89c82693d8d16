using Halvorn.Engine.Scene;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Tells, on the bar that it stands in, how far it is to the next rank.</summary>
public sealed class GuildMemberRankProgressBarViewModel : Component, ITextToolTipProvider
{
    public string? ToolTipTitle { get; set; }
    public string? ToolTipText { get; set; }
}
