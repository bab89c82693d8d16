/*
 * Checks when a cutscene may take the screen and what happens to everything else that wants it.
 * Scenes are asked for by message, by action or by the story, and wait while a popup, a dialogue,
 * a window or a visit is in the way. Popups and windows that come during a scene wait in turn. The
 * tests put such obstacles up, clear them one by one, and look at IsCutscenePlaying or at the
 * dialogue that belongs to the scene.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Guidance.Cutscenes;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.ZazLevels;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Dialogues;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Story;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Cutscenes;

public sealed class CutsceneTests : IDisposable
{
    /// <summary>
    /// The class makes its own game because it needs the guidance on. The test runner creates a new
    /// instance for each test case, so no two share a game.
    /// </summary>
    private readonly TestGame game = new() { Guidance = true };

    private ICutsceneManager Cutscenes => game.Service<ICutsceneManager>();
    /// <summary>
    /// Looked up at each access, so it gives whichever camera is the main one at that moment.
    /// </summary>
    private CameraView Camera => game.Host.World.System<RenderStage>().MainCamera!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Scenes_wait_their_turn_take_the_screen_and_give_it_back()
    {
        game.Start(player => player.Level(5));
        var (bus, parkCamera, ended) = (game.Service<IMessageBus>(), Camera, new List<string>());
        bus.Subscribe<CutsceneFinishedMessage>(message => ended.Add(message.CutsceneId));
        // An actor from outside the scene, with which the test can see whether the scene puts back
        // what it borrows.
        var extra = new CutsceneActorReference(game.Host.World.Create("Extra"), CutsceneActor.Actor1);
        // This popup holds the screen, so both scenes asked for below have to wait.
        bus.Show(new ShowTextMessage(this, "First", "News", "info"));
        bus.Publish(new StartCutsceneMessage("pickup_cutscene", new(38, 0, 30), this, [extra]));
        // Asked for second, yet it plays first, as the order of the ended scenes shows.
        new StartCutsceneAction { CutsceneName = "panda_cutscene", CellX = 38, CellY = -26 }.Execute([]);
        game.Run(1);
        Assert.False(Cutscenes.IsCutscenePlaying);

        game.Answer("OK");
        game.Until(() => game.InDialogue, "Mira speaks of the box");
        // Comes in the middle of the first scene. It gets its turn between the two scenes and not
        // only after both.
        bus.Show(new ShowTextMessage(this, "Later", "News", "info"));
        game.Picture("cutscene-box");
        game.Listen();
        game.Run(2);
        game.Knock();
        game.Knock();
        // The box takes three knocks. After two of them even six seconds must not end the scene.
        game.Run(6);
        Assert.Empty(ended);
        Assert.False(game.Shows("Later"));
        game.Knock();
        game.Run(1.2);
        game.Picture("cutscene-pip");
        game.Until(() => game.Shows("Later"), "the popup has its turn");
        game.Answer("OK");

        game.Until(() => game.InDialogue, "Mira looks back on the day");
        game.Listen();
        game.Until(() => ended.Count == 2, "both are over");
        Assert.Equal(["panda_cutscene", "pickup_cutscene"], ended);
        // The scene ends for the actor at the place it was started for, but his entity stands at
        // the origin again, where it was created.
        Assert.Equal((new Vector3(38, 0, 30), Vector3.Zero), (extra.FinalPosition, extra.Actor.Transform.Position));
        Assert.Same(parkCamera, Camera);
        // The warehouse opens only if the player has the controls back.
        game.OpenWarehouse();
    }

    [Fact]
    public void A_new_player_hears_of_Pip_before_his_first_task_comes()
    {
        game.Intro = game.Tutorial = game.Story = true;
        new Newcomer(game).Arrive();
        game.Until(() => game.InDialogue, "Mira speaks of the box");
        game.Listen();
        game.Run(4);
        // All three knocks the box needs. Knock does nothing if there is no box, so the scene must
        // have come this far.
        for (var knocks = 0; knocks < 3; knocks++) game.Knock();
        game.Until(() => !Cutscenes.IsCutscenePlaying, "Pip is out");
        // Either of the two ends the wait. If the task came first, the line about the fennec would
        // be missing below.
        game.Until(() => game.InDialogue || game.Shows("New task"), "it goes on");
        Assert.Contains(game.Listen(), static line => line.StartsWith("A fennec!"));
        game.Until(() => game.Shows("New task"), "the task has its turn");
    }

    [Fact]
    public void A_scene_waits_for_a_dialogue_and_for_a_window()
    {
        game.Start(player => player.Level(5));
        var dialogues = game.Service<IDialogueManager>();
        dialogues.StartDialogue(dialogues.GetDialogueById("dialogue_welcome"));
        new StartCutsceneAction { CutsceneName = "pickup_cutscene", CellX = 38, CellY = -30 }.Execute([]);
        // Dialogue and window are both in the way now. The test takes them away one after the
        // other, and the scene may start only after the second.
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(TaskWindow)));
        game.Run(1);
        Assert.False(Cutscenes.IsCutscenePlaying);

        game.Listen();
        game.Run(1);
        Assert.False(Cutscenes.IsCutscenePlaying);

        game.Player.Press(Key.Escape);
        game.Until(() => Cutscenes.IsCutscenePlaying, "the screen is free");
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_window_that_opens_by_itself_waits_for_the_end_of_the_scene(bool enqueued)
    {
        game.Start(player => player.Level(5));
        new StartCutsceneAction { CutsceneName = "pickup_cutscene", CellX = 38, CellY = -30 }.Execute([]);
        game.Until(() => game.InDialogue, "Mira looks back on the day");
        // Whether the window is enqueued or asked for directly, it must not cover the scene.
        game.Service<IZazLevelManager>().ShowWindow(enqueued);
        game.Run(1);
        Assert.False(game.Shows("Zoo rank"));

        game.Listen();
        game.Until(() => game.Shows("Zoo rank"), "the window has its turn");
        Assert.False(Cutscenes.IsCutscenePlaying);
    }

    [Fact]
    public void A_scene_waits_until_the_player_is_back_from_a_visit()
    {
        game.Start(player => player.Level(12).Named("Ada").Features("friends").Friend("Tilda"));
        game.OpenFriends();
        game.Click("Visit");
        game.Arrive();
        // Asked for in the friend's park, where the scene must not begin.
        new StartCutsceneAction { CutsceneName = "pickup_cutscene", CellX = 38, CellY = -30 }.Execute([]);
        game.Run(1);
        Assert.False(Cutscenes.IsCutscenePlaying);

        game.Click("Home");
        game.Arrive();
        game.Player.Press(Key.Escape);
        game.Until(() => game.InDialogue, "Mira looks back on the day");
    }

    [Fact]
    public void Who_quits_in_the_scene_of_the_first_day_goes_on_without_it()
    {
        // No action starts the scene here. The finished quest alone brings it on.
        game.Start(player => player.Level(5).Finished("quest_15_land"));
        game.Until(() => game.InDialogue, "Mira looks back on the day");
        game.Run(3);
        game.Picture("cutscene-first-day");

        game.Restart();
        game.Run(2);
        // A scene broken off by the restart counts as finished. It is not played again, and the
        // tutorial does not stay open because of it.
        Assert.True(Cutscenes is { IsCutscenePlaying: false } scenes && scenes.IsCutsceneFinished("pickup_cutscene"));
        Assert.True(game.Service<IUserManager>().User.TutorialFinished);
        while (game.Shows("OK")) game.Answer("OK");
        // The popups are answered first, as they would lie over the way to the warehouse.
        game.OpenWarehouse();
    }
}
