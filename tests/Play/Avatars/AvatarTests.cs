/*
 * Plays through the wardrobe: colours are bought or put on, and what the player wears must survive
 * a restart. The tests open windows over the message bus, click by label or by the element that
 * ColourOf finds for a product, and read the outcome from the Avatar property, which asks the
 * running game anew each time.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Rules.Avatars;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.Avatars;

public sealed class AvatarTests : PlayTest
{
    private const string Yellow = "product_avatar_shirt_yellow", Light = "product_avatar_skin_light";

    private VOAvatar Avatar => game.Service<IAvatarManager>().Avatar;

    [Fact]
    public void The_player_buys_a_colour_and_wears_it_and_hears_which_level_another_needs()
    {
        game.Start(player => player.Level(7).Coins(1000));
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(ProfileWindow)));
        game.Click("OpenAvatar");
        game.Until(() => game.Host.World.Find<AvatarWindow>() is { IsOpen: true }, "the wardrobe is open");
        game.Click("Hat");
        game.Until(() => game.Host.World.FindAll<EquipmentGroupViewModel>().All(static view => view.Picture.Sprite is not null),
            "the clothes are seen", 1000);
        game.Picture("avatar");
        game.Click("Top");
        game.Click("Keeper's shirt");
        game.Picture("avatar-colours");
        game.Click(ColourOf("product_avatar_shirt_red"));
        game.Answer("OK");
        game.Click(ColourOf(Yellow));
        game.Until(() => Avatar.UpperClothId == Yellow, "the shirt is worn");
        // Of 1000 coins 450 are gone for the yellow shirt. The red one ended in a popup and must
        // have cost nothing.
        Assert.Equal(550, game.Coins);
        game.Picture("avatar-yellow");
        // It is the last of the colours, and stays in sight.
        Assert.NotNull(game.SpotOn(ColourOf(Yellow)));
        // What costs nothing is everybody's.
        game.Click("Skin colour");
        game.Click(ColourOf(Light));
        Assert.Equal((Light, 550), (Avatar.SkinId, game.Coins));
        game.Player.Press(Key.Escape);
        game.Run(1);

        game.Restart();
        Assert.Equal((Yellow, Light), (Avatar[EquipmentType.UpperClothes], Avatar[EquipmentType.Skin]));
    }

    [Fact]
    public void He_wears_what_he_has_chosen_also_if_he_stays_away_for_long_with_the_wardrobe_open()
    {
        game.Start(player => player.Level(5));
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(AvatarWindow)));
        game.Click("Skin colour");
        game.Click(ColourOf(Light));
        game.Player.LookAway(minimise: true);
        // Nobody closes the wardrobe before these 700 seconds. The popup that follows restarts the
        // game, so the skin must have been kept without the window being closed.
        game.Run(700);
        game.Player.ComeBack();
        game.ClickRestart("OK");
        Assert.Equal(Light, Avatar.SkinId);
    }

    /// <summary>
    /// The wardrobe must show the right group first, as Single throws if the product is missing or
    /// listed twice. A view without equipment yields an empty string and matches no product.
    /// </summary>
    private Element ColourOf(string product) => game.Host.World.FindAll<EquipmentViewModel>()
        .Single(view => $"{view.Equipment?.ProductTemplate.Id}" == product).Object.Find<Element>()!;
}
