using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Social.Guilds.Overview;

/// <summary>One of the tabs in a <see cref="GuildNavBar"/>.</summary>
public sealed class GuildNavBarTab : Tab
{
    public GuildNavBarTabType Type { get; set; }
}
