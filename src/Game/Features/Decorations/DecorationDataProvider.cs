using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>Ties a decoration to what the server stores of it.</summary>
public sealed class DecorationDataProvider(GameEntity owner, VODecorationTemplate template, VODecoration data)
    : ParkObjectDataProvider<VODecorationTemplate, VODecoration>(owner, template, data, GameEntityTypeZaz.DECORATIONS),
        IPopularityGranter, IEntityClickedModule, IContextMenuProvider
{
    public int Popularity => Template.Popularity;
    public bool IsPlant => Template.Type == DecorationType.PLANT;

    public bool AvoidContextMenuWhenHandled => false;
    public Type ContextMenu => typeof(DecorationContextMenu);

    public override string CreateAction => "createDecoration";
    protected override string UpdateAction => "updateDecoration";
    protected override string DefaultRemovalAction => "removeDecoration";

    public bool EntityClicked(bool ownPark) => ownPark;
}
