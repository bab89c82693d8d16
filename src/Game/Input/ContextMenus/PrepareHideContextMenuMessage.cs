using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>The open menu is about to close, and lets go of the model of its entity.</summary>
public sealed class PrepareHideContextMenuMessage(object sender) : MessageBase(sender);
