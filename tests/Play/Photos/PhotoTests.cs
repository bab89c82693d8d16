/*
 * Plays the photo mode, from the advisor's menu or a PhotoModeMessage through the camera button to
 * a PNG in the album's folder. The tests check that the interface returns however the mode ends,
 * that no window gets in the way and that only a photo which is kept counts as shared. Files are
 * read from the folder on disk, the count of shared photos from the player's data on the server.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Photos;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Warehouse;
using SkiaSharp;

namespace Halvorn.Tests.Play.Photos;

public sealed class PhotoTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each has its own game, and Dispose ends it.
    /// </summary>
    private readonly TestGame game = new() { Guidance = true };

    private string Folder => game.Host.World.System<Album>().Folder;
    /// <summary>
    /// The folder may not exist before a photo is kept; that counts as no photos.
    /// </summary>
    private string[] Photos => Directory.Exists(Folder) ? Directory.GetFiles(Folder, "*.png") : [];
    private double Shared => game.OnServer(player => player.Get<Fennic.Server.Features.Statistics.PlayerStatistics>()[StatisticTypes.TYPE_PHOTOS_SHARED]);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_advisor_leads_to_a_photo_of_the_park_alone_which_lies_among_the_players_pictures()
    {
        game.Start(player => player.Level(10).Features("photoshare"));
        game.Click("AdvisorButton");
        game.Run(2);
        game.Click(game.Host.World.FindAll<ContextMenuButton>().Single(static button => button.Config?.Icon == "icon_take_screenshot")
            .Object.Find<Element>()!);
        game.Until(() => game.CanClick("CameraButton"), "the camera is there");
        // In photo mode the rest of the interface is out of reach, and the advisor's button stands
        // for it here and below.
        Assert.False(game.CanClick("AdvisorButton"));
        game.Picture("photo-finder");

        game.Click("CameraButton");
        game.Popup<PhotoShareNotification>();
        game.Picture("photo-preview");
        // Drops the first photo and returns to the camera, which is why just one file is found
        // after the second.
        game.Answer("Another one");
        game.Click("CameraButton");
        game.Answer("Keep and share");
        var photo = Assert.Single(Photos);
        game.Picture("photo-kept");
        game.Answer("OK");
        Assert.True(game.CanClick("AdvisorButton"));
        Assert.True(game.Service<IInputManager>().IsDefaultInputMode());
        using var picture = SKBitmap.Decode(photo);
        Assert.Equal((1280, 720), (picture.Width, picture.Height));
        // Where the camera button was, there is park.
        Assert.NotEqual(picture.GetPixel(640, 655), SKColors.White);
        // The share reaches the server with the next batch of commands, so the batch is sent
        // before the count is read.
        game.SendBatch();
        Assert.Equal(1, Shared);

        game.Service<IMessageBus>().Publish(new PhotoModeMessage(this));
        game.Player.Press(Key.Escape);
        game.Until(() => game.CanClick("AdvisorButton"), "the interface is back");

        // In the middle of the flash as well.
        game.Service<IMessageBus>().Publish(new PhotoModeMessage(this));
        game.Click("CameraButton");
        game.Player.Press(Key.Escape);
        game.Run(1);
        // Escape during the flash must also stop the preview that would have followed.
        Assert.Null(TestGame.FrontPopup);

        // Put away, it counts for nothing.
        game.Service<IMessageBus>().Publish(new PhotoModeMessage(this));
        game.Click("CameraButton");
        game.Popup<PhotoShareNotification>().Close();
        game.Until(() => game.CanClick("AdvisorButton"), "the interface is back");
        game.Restart();
        // Both numbers still come from the one photo that was kept; the cancelled ones and the
        // preview that was closed add nothing.
        Assert.Equal((1, 1), (Shared, Photos.Length));
    }

    [Fact]
    public void What_was_being_placed_brings_no_window_into_the_photo()
    {
        game.Start(player => player.Level(10).Features("photoshare").Stock("deco_flower_tulip"));
        game.OpenWarehouse();
        // Leaves the tulips in the middle of being placed. Photo mode breaks this off, and the
        // warehouse window must not come back because of it.
        game.DragOut("Tulips");
        game.Service<IMessageBus>().Publish(new PhotoModeMessage(this));
        game.Run(1);
        Assert.True(game.CanClick("CameraButton") && game.Window is null);
    }

    [Fact]
    public void A_photo_that_cannot_be_kept_leaves_the_player_with_his_interface()
    {
        game.Start(player => player.Level(10).Features("photoshare").In("park_nocta"));
        game.Go("park_nocta");
        // A file now lies where the folder should be, so the folder cannot be created and keeping
        // the photo fails. This works because no photo has been kept yet.
        File.WriteAllText(Folder, "This is no folder.");
        game.Service<IMessageBus>().Publish(new PhotoModeMessage(this));
        game.Picture("photo-finder-nocta");
        game.Click("CameraButton");
        game.Answer("Keep and share");
        game.Answer("OK");
        Assert.True(game.CanClick("AdvisorButton") && game.CanClick("Slider"));
    }
}
