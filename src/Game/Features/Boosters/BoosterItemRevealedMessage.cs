using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>The server knows of a card that was turned over.</summary>
public sealed class BoosterItemRevealedMessage(object sender) : MessageBase(sender);
