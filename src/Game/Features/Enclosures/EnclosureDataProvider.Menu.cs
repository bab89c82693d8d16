using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>What its menu offers.</summary>
public sealed partial class EnclosureDataProvider : IContextMenuProvider
{
    /// <summary>Set while one of its animals is petted. A building site has another menu anyway.</summary>
    public bool AvoidContextMenuWhenHandled { get => field || UnderConstruction; set; }

    public Type ContextMenu => typeof(EnclosureContextMenu);
}
