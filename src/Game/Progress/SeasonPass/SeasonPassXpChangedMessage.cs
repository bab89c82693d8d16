using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>The player has come further in the season, or his record has arrived.</summary>
public sealed class SeasonPassXpChangedMessage(object sender, ISeasonPassLevel? level) : MessageBase(sender)
{
    /// <summary>None while there is no season.</summary>
    public ISeasonPassLevel? SeasonPassLevel => level;
}
