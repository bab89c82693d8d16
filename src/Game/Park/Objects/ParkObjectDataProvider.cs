using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>Ties an entity to what the server stores of it, and tells the server what the player does with it.</summary>
public abstract class ParkObjectDataProvider(GameEntity owner, VOParkObjectTemplate template, VOParkObject data, GameEntityType type)
    : IGameEntityModule, ITemplateNameProviderModule
{
    public GameEntity Owner { get; set; } = owner;
    public VOParkObjectTemplate Template => template;
    public VOParkObject Data => data;
    public string Id => data.Id.ToString();
    public string TemplateName => template.Id.ToString();
    public GameEntityType GameEntityType => type;

    /// <summary>The command that places one of this kind; none for what nobody can place.</summary>
    public virtual string CreateAction => "";

    protected virtual string UpdateAction => "";
    protected abstract string RemovalAction { get; }

    /// <summary>In the Animal Hospital, some commands have names of their own.</summary>
    protected static string ForPark(string action) => BaseParkManager.CurrentParkType == ParkType.Rehab ? $"{action}Rehab" : action;
}
