using Halvorn.Core.Entities;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>Makes everything that stands in a park.</summary>
public interface IFactoryManager
{
    /// <summary>What becomes of a product, in the player's own park. None if the product becomes nothing there.</summary>
    GameEntity? CreateNewEntityFromPlan(IConstructionPlan plan);

    /// <summary>False for what the server offers, and this game has no idea of.</summary>
    bool CanBuild(IConstructionPlan plan);

    VOParkObjectTemplate? GetTemplateByPlan(IConstructionPlan plan);

    /// <summary>An entity for what is stored. It isn't in any park yet.</summary>
    GameEntity CreateEntity(VOParkObject data);

    /// <summary>The same, in the park on the screen.</summary>
    GameEntity CreateEntityAndAdd(VOParkObject data);

    /// <summary>A new thing that isn't in any park yet.</summary>
    /// <param name="templateId">What it is.</param>
    /// <param name="dataType">The class of its record.</param>
    GameEntity CreateNewEntity(string templateId, Type dataType);

    /// <summary>The same, in the park on the screen.</summary>
    GameEntity CreateNewEntityAndAdd(string templateId, Type dataType);

    /// <summary>None if nobody makes this kind, or nobody from templates.</summary>
    IFennicEntityFactory? GetFactoryByEntityType(GameEntityType type);

    T? GetFactory<T>() where T : class;

    IReadOnlyList<IFennicEntityFactory> Factories { get; }
}
