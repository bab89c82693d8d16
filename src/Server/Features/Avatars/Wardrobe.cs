using Halvorn.Fennic.Rules.Avatars;
using Halvorn.Fennic.Server.Features.Products;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Avatars;

/// <summary>Lets players dress their figure in what they own.</summary>
internal sealed class Wardrobe(Catalogue products) : IFeature
{
    [UserRecord] public Avatar Avatar(Player player) => player.Get<Avatar>();

    /// <summary>Somebody whom the server makes up gets a look of his own: by his name, so that it is always the same.</summary>
    public void DressUp(Player player, string name)
    {
        var avatar = player.Get<Avatar>();
        avatar.Gender = Draw("gender", ["female", "male"]);
        (avatar.HairId, avatar.HeaddressId, avatar.SkinId) = (Piece(EquipmentType.Hair), Piece(EquipmentType.Headdress), Piece(EquipmentType.Skin));
        (avatar.UpperClothId, avatar.LowerClothId, avatar.ShoeId) =
            (Piece(EquipmentType.UpperClothes), Piece(EquipmentType.LowerClothes), Piece(EquipmentType.Shoes));

        string Piece(EquipmentType type) =>
            Draw($"{type}", [.. products.All.Where(product => product.AvatarInfo?.EquipmentType == (int)type).Select(product => product.Id)]);

        string Draw(string what, IReadOnlyList<string> choice) =>
            choice[Convert.ToInt32(ObjectId.Of($"{name} {what}")[..4], 16) % choice.Count];
    }

    [Command]
    public void ChangeAvatar(
        Player player, string gender, string hairId, string headdressId, string upperClothId, string lowerClothId, string shoeId, string skinId)
    {
        if (gender is not ("male" or "female")) throw new Refusal($"\"{gender}\" is no gender.");
        var avatar = player.Get<Avatar>();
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
            if (wanted == worn || wanted == "") return;
            if (products[wanted].AvatarInfo?.EquipmentType != (int)type) throw new Refusal($"{wanted} can't be worn there.");
            if (player.Get<Stock>().CountOf(wanted) == 0) throw new Refusal($"The player has no {wanted}.");
        }
    }
}
