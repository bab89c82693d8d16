using System.Collections.Concurrent;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Crafting;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Items;

/// <summary>What the player sees of a product: its name, its description and its picture.</summary>
public static class ProductUtils
{
    /// <summary>All things of one of these sorts have the same description.</summary>
    private static readonly ShopCategory[] UniformGroups =
    [
        ShopCategory.Border, ShopCategory.Bush, ShopCategory.Flower, ShopCategory.Toilet, ShopCategory.Tree, ShopCategory.Shelter,
        ShopCategory.Statue,
    ];

    private static readonly ConcurrentDictionary<Look, string> ImageNames = [];

    /// <summary>A class, as the runtime makes code for each struct in a dictionary only when it is first used.</summary>
    private sealed record Look(string Product, ParkType Park);

    private static IProductManager Products => ServiceLocator.GetService<IProductManager>();

    public static string GetTranslation(string productId) => GetTranslation(Products.GetTemplate(productId));

    public static string GetTranslation(IProductTemplate product) => product.GetExtensionData<ConvertibleProductExtension>() is { } part
        ? Loca.Get("product_part_suffix", "name", Loca.Get($"product_{part.Result}_name"))
        : Loca.Get($"product_{product.Id}_name");

    public static string GetDescriptionTranslation(string productId) => GetDescriptionTranslation(Products.GetTemplate(productId));

    public static string GetDescriptionTranslation(IProductTemplate product) =>
        product.GetExtensionData<ConvertibleProductExtension>() is { } part ? GetDescriptionTranslation(part.Result)
        : SharedDescriptionOf(product) is { } group ? Loca.Get($"product_category_{group}_info_text")
        : Loca.Get($"product_{product.Id}_info_text");

    public static string GetProductImageName(string productId) => GetProductImageName(Products.GetTemplate(productId));

    /// <summary>For the park on the screen, in which it may look otherwise.</summary>
    public static string GetProductImageName(IProductTemplate product) =>
        ImageNames.GetOrAdd(new($"{product.Id}", BaseParkManager.CurrentParkType), look => AdaptDynamicProductName(product, look.Park));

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

    private static string? SharedDescriptionOf(IProductTemplate product)
    {
        if (product.GetExtensionData<ProductShopInfo>() is not { } shop) return null;
        var categories = shop is ProductGuildShopInfo { DescriptionCategory: { } own } ? shop.Categories.Prepend(own) : shop.Categories;
        return categories.Where(UniformGroups.Contains).Select(static group => $"{group}".ToLowerInvariant()).FirstOrDefault()
            ?? (product.GetExtensionData<IConstructionPlan>() is { Category: ConstructionCategory.EnclosureDeco } ? "enc_deco" : null);
    }

    /// <summary>A thing with parts that only one kind of park shows may have a picture of its own there.</summary>
    private static string AdaptDynamicProductName(IProductTemplate product, ParkType park)
    {
        var own = $"{product.Skin}_{$"{park}".ToLowerInvariant()}";
        // The picture is asked for first, for not everything that has a plan has a definition.
        if (product.GetExtensionData<IConstructionPlan>() is not { } plan || !IconUtils.HasIcon(own)) return product.Skin;
        var definition = ServiceLocator.GetService<IGameObjectDefinitionRepositoryManager>()
            .GetGameObjectDefinition($"{plan.Category}".ToLowerInvariant(), plan.ObjectId);
        return definition.Components.Any(part => part.includeIn?.Contains(park) == true) ? own : product.Skin;
    }
}
