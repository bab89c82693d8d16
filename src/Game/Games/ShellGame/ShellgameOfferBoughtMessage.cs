using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>The player has bought the offer of a shell.</summary>
public sealed class ShellgameOfferBoughtMessage(object sender, int shellId) : MessageBase(sender)
{
    public int ShellId => shellId;
}
