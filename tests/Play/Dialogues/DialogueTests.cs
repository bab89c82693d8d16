/*
 * Plays the characters' dialogues and checks how they share the screen with popups and menus. The
 * class keeps its own game with guidance switched on, and disposes of it after each test. Say
 * starts a dialogue through the same kind of action that the game executes, and the helpers Line,
 * ClickOn and Listen read the bubble and click through it. Portraits are photographed while the
 * game runs, so the tests wait for them before taking pictures.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Cutscenes;

namespace Halvorn.Tests.Play.Dialogues;

public sealed class DialogueTests : IDisposable
{
    private readonly TestGame game = new() { Guidance = true };

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_is_welcomed_once_and_a_popup_waits_meanwhile()
    {
        game.Start();
        game.Until(() => game.InDialogue, "Mira speaks");
        // Asked for while Mira speaks. The popup has to wait until the dialogue is over and the
        // box has been opened as well.
        game.Service<IMessageBus>().Show(new ShowTextMessage(this, "Later", "News", "info"));
        var first = game.Line;
        // A click this early leaves the line where it is; after three more seconds the next click
        // moves on.
        game.ClickOn();
        Assert.Equal(first, game.Line);
        game.Run(3);
        game.Picture("dialogue-left");
        game.ClickOn();
        Assert.StartsWith("It is a little empty", game.Line);
        Assert.False(game.Shows("Later"));

        // Escape breaks off the welcome, and the guidance goes on to the box.
        game.Player.Press(Key.Escape);
        game.Until(() => game.Shows("Knock three times!"), "he is told how to open the box");
        game.Picture("dialogue-box");
        for (var knocks = 0; knocks < 3; knocks++) game.Knock();
        game.Until(() => game.Shows("Later"), "the popup has its turn");
        game.Answer("OK");
        Say("dialogue_quest_15_land");
        Say("dialogue_quest_08_rabbits");
        game.Until(() => IconUtils.GetIcon("char_mayor") is not null, "the mayor has been photographed", 120);
        game.Picture("dialogue-right");
        // Listen clicks until nobody speaks and returns the lines in order. Six letters are enough
        // to tell them apart, but a line shorter than that would throw here.
        Assert.Equal(["Linden", "I have", "Do you"], game.Listen().Select(static line => line[..6]));

        // This dialogue is started but never clicked through. After the restart it doesn't come
        // back and counts as finished.
        Say("dialogue_quest_03_hungry");
        game.Restart();
        game.Run(3);
        Assert.False(game.InDialogue);
        Assert.True(game.Service<IDialogueManager>().IsDialogueFinished(DialogueTemplates.IdOf("dialogue_quest_03_hungry")));
    }

    [Fact]
    public void Whoever_wants_to_speak_leaves_an_open_menu_alone_until_it_is_closed()
    {
        // A player at level 5 gets no welcome, so the only dialogue that can be waiting is the one
        // started below.
        game.Start(player => player.Level(5).Place("deco_bench_wood", 30, 32));
        game.Click(game.Thing("deco_bench_wood", 30, 32));
        game.Run(0.5);
        var menu = game.Host.World.Find<ContextMenuManager>()!.CurrentMenu!;
        Say("dialogue_quest_08_rabbits");
        game.Run(4);
        game.Picture("dialogue-menu");
        // Four seconds are run so that the dialogue has time to push in; the menu must still be
        // open and nobody speaking.
        Assert.True(menu.Object.Active && !game.InDialogue);
        game.Player.Press(Key.Escape);
        game.Until(() => game.InDialogue, "now he speaks");
    }

    [Fact]
    public void Every_speaker_has_a_portrait_and_an_old_hand_is_not_welcomed()
    {
        game.Start(player => player.Level(5));
        Assert.False(game.InDialogue);
        var sheet = game.Host.World.Create("Sheet").Add(new CanvasRoot { Order = 50 }).Object;
        // The owner is taken out before the numbering, so the sheet has no gap. Nine portraits
        // fill a row, and cells of 142 leave 2 between pictures of 140: number 10 lands at (142,
        // 142).
        foreach (var (index, name) in Enum.GetValues<SpeakerName>().Except([SpeakerName.Owner]).Index())
        {
            var portrait = game.Service<IDialogueManager>().GetSpeaker(name)!.Portrait;
            game.Until(() => IconUtils.GetIcon(portrait) is not null, $"{name} has been photographed", 120);
            sheet.Create(portrait).Add(new Image
            {
                Sprite = IconUtils.GetIcon(portrait), Anchor = Spot.BottomLeft,
                Position = new(index % 9 * 142, index / 9 * 142), Size = new(140),
            });
        }
        game.Picture("speakers");
    }

    /// <summary>
    /// Turns the template's name into its ID and executes the action at once. Whether the
    /// characters speak right away depends on what is open, so callers wait or listen afterwards.
    /// </summary>
    private void Say(string dialogue) => new PlayDialogueAction { dialogue_id = DialogueTemplates.IdOf(dialogue) }.Execute([]);
}
