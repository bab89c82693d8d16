using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>The player has got a pack or opened one.</summary>
public sealed class BoosterAmountChangedMessage(object sender) : MessageBase(sender);
