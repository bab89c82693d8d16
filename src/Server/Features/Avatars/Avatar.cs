namespace Halvorn.Fennic.Server.Features.Avatars;

/// <summary>What a player's figure wears. Everybody begins in the clothes of a keeper.</summary>
[Document("Avatar")]
internal sealed class Avatar
{
    public string Gender { get; set; } = "female";
    public string HairId { get; set; } = "product_avatar_hair_short";
    public string HeaddressId { get; set; } = "";
    public string UpperClothId { get; set; } = "product_avatar_shirt_green";
    public string LowerClothId { get; set; } = "product_avatar_trousers";
    public string ShoeId { get; set; } = "product_avatar_boots";
    public string SkinId { get; set; } = "product_avatar_skin_warm";
}
