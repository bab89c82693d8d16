using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>The player is told that a pair needs a better shelter to breed.</summary>
public sealed class MissingLairUpgradeMessage(object sender) : MessageBase(sender);
