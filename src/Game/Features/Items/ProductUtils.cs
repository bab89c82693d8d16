using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Products;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Items;

/// <summary>What the player sees of a product: its name, its description and its picture.</summary>
public static class ProductUtils
{
    private static IProductManager Products => ServiceLocator.GetService<IProductManager>();

    public static string GetTranslation(string productId) => GetTranslation(Products.GetTemplate(productId));

    public static string GetTranslation(IProductTemplate product) => Loca.Get($"product_{product.Id}_name");

    public static string GetDescriptionTranslation(string productId) => GetDescriptionTranslation(Products.GetTemplate(productId));

    public static string GetDescriptionTranslation(IProductTemplate product) => Loca.Get($"product_{product.Id}_info_text");

    public static string GetProductImageName(string productId) => GetProductImageName(Products.GetTemplate(productId));

    /// <summary>For the park on the screen, in which it may look otherwise.</summary>
    public static string GetProductImageName(IProductTemplate product) => product.Skin;

    /// <inheritdoc cref="IconUtils.GetIcon"/>
    public static Sprite? GetProductImageSprite(string productId) => IconUtils.GetIcon(GetProductImageName(productId));

    /// <inheritdoc cref="IconUtils.GetIcon"/>
    public static Sprite? GetProductImageSprite(IProductTemplate product) => IconUtils.GetIcon(GetProductImageName(product));

    /// <param name="chance">In tenths of a percent.</param>
    public static ProductRarity RarityByBreedingChance(long chance) => chance switch
    {
        < 10 => ProductRarity.Legendary,
        < 100 => ProductRarity.Epic,
        < 249 => ProductRarity.Rare,
        _ => ProductRarity.Common,
    };
}
