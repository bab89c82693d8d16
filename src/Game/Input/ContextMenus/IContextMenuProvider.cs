namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>A module that says which menu a click on its entity opens. The first one of an entity counts.</summary>
public interface IContextMenuProvider
{
    /// <summary>Clicks are dealt with otherwise, and it opens no menu for them.</summary>
    bool AvoidContextMenuWhenHandled { get; }

    /// <summary>A class derived from <see cref="ContextMenuBase"/>.</summary>
    Type ContextMenu { get; }
}
