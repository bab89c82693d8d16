/*
 * Works out the shape and colours of a player's figure from the products he wears. The shape is
 * borrowed: Model finds the sample person for a piece's group and the player's gender, and
 * CreateFigure takes one trait from each into a new Person, stored in the ModelStore under an id.
 * Colours aren't part of that figure: UpdateMaterial sets them on a material, and the caller must
 * see to that separately.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.People;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Avatars;
using static Halvorn.Fennic.Rendering.Models.People.MaterialColorPropertyName;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>Gives somebody the looks of a player's figure.</summary>
public sealed class AvatarModule(VOAvatar avatar) : IGameEntityModule
{
    /// <summary>
    /// Each place with the material properties for its light and its shaded colour. A headdress
    /// paints the Misc pair.
    /// </summary>
    private static readonly (EquipmentType Type, string Base, string Shadow)[] Parts =
    [
        (EquipmentType.Hair, HairBase, HairShadow), (EquipmentType.Skin, SkinBase, SkinShadow),
        (EquipmentType.UpperClothes, ShirtBase, ShirtShadow), (EquipmentType.LowerClothes, TrousersBase, TrousersShadow),
        (EquipmentType.Shoes, ShoeBase, ShoeShadow), (EquipmentType.Headdress, MiscBase, MiscShadow),
    ];

    private readonly IAvatarManager avatars = ServiceLocator.GetService<IAvatarManager>();

    public GameEntity Owner { get; set; } = null!;
    public VOAvatar Avatar => avatar;

    /// <summary>A part whose piece has gone from the catalogue keeps its colour.</summary>
    public void UpdateMaterial(Material material)
    {
        foreach (var (type, light, shade) in Parts)
        {
            if (avatars.GetEquipment(avatar[type]) is not { } worn) continue;
            material.Set(light, worn.BaseColor);
            material.Set(shade, worn.ShadowColor);
        }
    }

    /// <summary>Makes a person out of all that is worn, and tells the figure's id.</summary>
    public string CreateFigure()
    {
        var (hair, hat, shirt, trousers, shoes) = (Model(EquipmentType.Hair), Model(EquipmentType.Headdress),
            Model(EquipmentType.UpperClothes), Model(EquipmentType.LowerClothes), Model(EquipmentType.Shoes));
        // Where a piece or its sample person is missing, the defaults count: short hair, no hat
        // and false for the rest. Build depends on the gender alone.
        var person = new Person
        {
            Hair = hair?.Hair ?? Hair.Short, Hat = hat?.Hat ?? Hat.None, Long = shirt?.Long ?? false, Shorts = trousers?.Shorts ?? false,
            Boots = shoes?.Boots ?? false, Build = avatar.Gender == Gender.Female ? 0.94f : 1.06f,
        };
        // Made from the traits and the gender, so equal shapes get equal ids. A man with all the
        // defaults is "avatar_short_none_false_false_false_male".
        var id = $"avatar_{person.Hair}_{person.Hat}_{person.Long}_{person.Shorts}_{person.Boots}_{avatar.Gender}".ToLowerInvariant();
        World.Current.System<ModelStore>().Figures.Add(id, person);
        return id;
    }

    /// <summary>Who shows how the piece looks; nobody if nothing is worn there.</summary>
    private Person? Model(EquipmentType type)
    {
        // Asked first because GetEquipmentDefinition throws for an unknown piece, while
        // CreateFigure wants null to fall back on its defaults.
        if (avatars.GetEquipment(avatar[type]) is null) return null;
        var definition = avatars.GetEquipmentDefinition(avatar[type]);
        return World.Current.System<ModelStore>().Figures.People
            .GetValueOrDefault(avatar.Gender == Gender.Female ? definition.FemaleSkin : definition.MaleSkin);
    }
}
