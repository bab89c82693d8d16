using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Links;

/// <summary>The player has followed a link into the game.</summary>
public sealed class DeepLinkMessage(object sender, DeepLinkType linkType, IReadOnlyList<string> parameters) : MessageBase(sender)
{
    public DeepLinkType LinkType => linkType;
    public IReadOnlyList<string> Parameters => parameters;
}
