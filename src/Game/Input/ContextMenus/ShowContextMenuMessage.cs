using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>A menu is to open around an entity. If one is open already, that one closes instead.</summary>
public sealed class ShowContextMenuMessage(object sender, Type contextMenu, GameEntity entity, IContextMenuConfig? config = null)
    : MessageBase(sender)
{
    public Type ContextMenu => contextMenu;
    public GameEntity Entity => entity;
    public IContextMenuConfig? Config => config;
}
