using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>A menu has opened around a thing in the park.</summary>
public sealed class ContextMenuOpenedMessage(object sender) : MessageBase(sender);
