using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>The player has more experience, or has just logged in.</summary>
public sealed class XpChanged(object sender, ILevel levelInfo) : MessageBase(sender)
{
    public ILevel LevelInfo => levelInfo;
}
