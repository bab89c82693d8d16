using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>The menu around a thing in the park has closed.</summary>
public sealed class ContextMenuClosedMessage(object sender) : MessageBase(sender);
