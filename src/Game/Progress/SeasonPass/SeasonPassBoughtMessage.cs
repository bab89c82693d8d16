using Halvorn.Core.Messages;
using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>The server has confirmed that the player has bought a row of rewards.</summary>
public sealed class SeasonPassBoughtMessage(object sender, SeasonPassType type) : MessageBase(sender)
{
    public SeasonPassType SeasonPassType => type;
}
