/*
 * Keeps the clothes of a player's figure, one product id for each part of the body. DressUp picks
 * them from the whole catalogue for a made-up player, who need not own them. ChangeAvatar is for
 * real choices and checks each piece against the catalogue and the player's stock before it
 * changes anything.
 */
using Halvorn.Fennic.Rules.Avatars;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Avatars;

/// <summary>Lets players dress their figure in what they own.</summary>
internal sealed class Wardrobe(Catalogue products) : IFeature
{
    [UserRecord] public Avatar Avatar(Player player) => player.Get<Avatar>();

    /// <summary>Finds clothes for a player whom the server has made up.</summary>
    /// <param name="gender">If it is known.</param>
    public void DressUp(Player player, string? gender)
    {
        // The catalogue must hold at least one product for each equipment type, because Choose
        // takes the Id of what it finds without checking for null.
        var avatar = player.Get<Avatar>();
        // Without a known gender, the first character of an id made from the player's own decides:
        // '3' gives female, 'c' gives male.
        avatar.Gender = gender ?? (ObjectId.Of($"{player.Id} gender")[0] < '8' ? "female" : "male");
        (avatar.HairId, avatar.HeaddressId) = (Choose(EquipmentType.Hair), Choose(EquipmentType.Headdress));
        (avatar.UpperClothId, avatar.LowerClothId) = (Choose(EquipmentType.UpperClothes), Choose(EquipmentType.LowerClothes));
        (avatar.ShoeId, avatar.SkinId) = (Choose(EquipmentType.Shoes), Choose(EquipmentType.Skin));

        // Everybody has a taste of his own, and keeps it.
        string Choose(EquipmentType type) => products.All.Where(product => product.AvatarInfo?.EquipmentType == (int)type)
            .MinBy(product => ObjectId.Of($"{player.Id} {product.Id}"), StringComparer.Ordinal)!.Id;
    }

    [Command]
    public void ChangeAvatar(
        Player player, string gender, string hairId, string headdressId, string upperClothId, string lowerClothId, string shoeId, string skinId)
    {
        // Only these two spellings in lower case pass.
        if (gender is not ("male" or "female")) throw new Refusal($"\"{gender}\" is no gender.");
        var avatar = player.Get<Avatar>();
        // All six checks come before the first assignment, so a refusal leaves the figure dressed
        // as it was.
        Check(avatar.HairId, hairId, EquipmentType.Hair);
        Check(avatar.HeaddressId, headdressId, EquipmentType.Headdress);
        Check(avatar.UpperClothId, upperClothId, EquipmentType.UpperClothes);
        Check(avatar.LowerClothId, lowerClothId, EquipmentType.LowerClothes);
        Check(avatar.ShoeId, shoeId, EquipmentType.Shoes);
        Check(avatar.SkinId, skinId, EquipmentType.Skin);
        (avatar.Gender, avatar.HairId, avatar.HeaddressId) = (gender, hairId, headdressId);
        (avatar.UpperClothId, avatar.LowerClothId, avatar.ShoeId, avatar.SkinId) = (upperClothId, lowerClothId, shoeId, skinId);

        // What is worn already may stay, whatever has become of it.
        void Check(string worn, string wanted, EquipmentType type)
        {
            // An empty id leaves that part bare and needs no product.
            if (wanted == worn || wanted == "") return;
            // A product that is no clothing has no AvatarInfo, so the comparison with null refuses
            // it as well.
            if (products[wanted].AvatarInfo?.EquipmentType != (int)type) throw new Refusal($"{wanted} can't be worn there.");
            if (player.Get<Stock>().CountOf(wanted) == 0) throw new Refusal($"The player has no {wanted}.");
        }
    }
}
