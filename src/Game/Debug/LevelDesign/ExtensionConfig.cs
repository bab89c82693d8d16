using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>A piece of land in a park that is laid out by hand. Its object has its name and stands on its first cell.</summary>
public class ExtensionConfig : SnappableObject
{
    public int Width { get; set; }
    public int Height { get; set; }
    public int RequiredLevel { get; set; } = 1;

    /// <summary>Its price in coins.</summary>
    public long Default { get; set; }

    /// <summary>Its price in diamonds.</summary>
    public long Premium { get; set; }

    public bool UnlockedWithAction { get; set; }

    /// <summary>Each sort only once.</summary>
    public List<ExtensionDebris> Debris { get; set; } = [];

    public VOParkExtension GetTemplateData() => new()
    {
        extension_id = new MongoId(Object.Name), Price = GetPrice(), Level = RequiredLevel, UnlockedByAction = UnlockedWithAction,
        CellX = (int)Transform.Position.X, CellY = (int)Transform.Position.Z, Width = Width, Height = Height,
        Debris = Debris.Count == 0 ? null : Debris.ToDictionary(static sort => sort.TemplateId, static sort => sort.Count),
    };

    public IBasePrice? GetPrice() => (Default, Premium) switch
    {
        (0, 0) => null,
        (_, 0) => new VOPrice(Default, Currency.Default),
        (0, _) => new VOPrice(Premium, Currency.Premium),
        _ => new VOCompositePrice([new VOPrice(Default, Currency.Default), new VOPrice(Premium, Currency.Premium)]),
    };
}
