using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>The open menu is to ask anew what it shows.</summary>
public sealed class RefreshContextMenuMessage(object sender) : MessageBase(sender);
