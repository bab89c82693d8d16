using Halvorn.Core.Entities;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>Makes the entities of one kind of things that the server stores.</summary>
public interface IFennicEntityFactory
{
    /// <summary>A new thing.</summary>
    GameEntity CreateNewEntityByTemplateId(string templateId);

    /// <summary>It has the template, and knows what such a thing is made of.</summary>
    bool Knows(string templateId);

    /// <summary>Products of this category become its things.</summary>
    bool BuildsFromConstructionCategory(ConstructionCategory category);

    VOParkObjectTemplate? GetTemplate(string templateId);

    IReadOnlyList<VOParkObjectTemplate> GetTemplates();

    /// <summary>The template of the things whose <see cref="ParkObjectDataProvider.GameObjectType"/> this is.</summary>
    VOParkObjectTemplate? GetTemplateByType(string gameObjectType);

    /// <summary>A thing that is there already.</summary>
    GameEntity CreateEntity(VOParkObject data);
}
