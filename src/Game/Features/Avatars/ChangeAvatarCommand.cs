/*
 * Carries the avatar's gender and the product ids of its six places, read when the data is
 * gathered and not when the command is made.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>The player has changed his figure.</summary>
public sealed class ChangeAvatarCommand(VOAvatar avatar) : AbstractCommand
{
    public override string CommandName => "changeAvatar";

    /// <summary>
    /// Nothing is left to do here: AvatarWindow has already changed the avatar itself.
    /// </summary>
    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("gender", avatar.Gender);
        data.Add("hair_id", avatar.HairId);
        data.Add("headdress_id", avatar.HeaddressId);
        data.Add("upper_cloth_id", avatar.UpperClothId);
        data.Add("lower_cloth_id", avatar.LowerClothId);
        data.Add("shoe_id", avatar.ShoeId);
        data.Add("skin_id", avatar.SkinId);
    }
}
