using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Start;

/// <summary>The game is about to be closed.</summary>
public sealed class OnBeforeUnloadMessage(object sender) : MessageBase(sender);
