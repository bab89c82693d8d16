/*
 * Checks that service state survives simulated restarts through files on disk. Play registers the
 * serializer and a Notes service and runs frames until loading has ended; Again does the same on a
 * new Stage over the same folder, so the text it returns has come through the savegame. The tests
 * cause saves by pausing, by direct calls, by letting time pass or by a scene change, and some of
 * them rewrite or delete the file in between.
 */
using Halvorn.Engine.Logging;
using Marvet.Core.Helper;
using Marvet.Services.Core;
using Marvet.Services.Savegame;

namespace Halvorn.Tests.Publisher.Services;

/// <summary>
/// Classes in one xUnit collection run one after another, so the tests that record the log here do
/// not overlap with those of other classes in it.
/// </summary>
[Collection(LogRecorder.Turns)]
public sealed class SavegameTests
{
    private readonly Stage stage = new();

    /// <summary>
    /// Looks the file up anew at each use and fails unless exactly one .json file lies directly in
    /// the folder.
    /// </summary>
    private string SaveFile => Assert.Single(Directory.GetFiles(Path.Combine(stage.Folder, "savegame"), "*.json"));

    [Fact]
    public void A_state_is_back_after_a_restart()
    {
        var (notes, saves) = Play(stage);
        // The text holds the header's closing mark itself, so a reader has to end the header at
        // the first one and keep the rest as content.
        notes.Text = "first -/| with the header's own marks";
        stage.Pause(true);
        Assert.StartsWith("|/-{\"Version\":\"" + GameVersionUtilities.GetGameRelease() + "\"}-/|first", File.ReadAllText(SaveFile));
        notes.Text = "later";
        // With AutoSaving off, the second pause must leave the file alone, so "later" is lost and
        // the first text comes back.
        saves.AutoSaving = false;
        stage.Pause(false);
        stage.Pause(true);
        Assert.Equal("first -/| with the header's own marks", Again().Text);
    }

    [Fact]
    public void A_kill_while_saving_costs_nothing()
    {
        var (notes, saves) = Play(stage);
        foreach (var text in (string[])["one", "two"])
        {
            notes.Text = text;
            saves.SerializeGame();
        }
        // The newest file holds "two". With it gone, loading has to fall back on the state of the
        // save before, which must be kept under a name that SaveFile does not match.
        File.Delete(SaveFile);
        Assert.Equal("one", Again().Text);
    }

    /// <summary>
    /// No header and a header without a version both give an empty text. Version 0.9 goes through
    /// ConvertOldJson with 0 and 9, and "bad" passes the conversion unchanged and fails in
    /// Deserialize.
    /// </summary>
    [Theory]
    [InlineData("no savegame", "")]
    [InlineData("|/-{}-/|text", "")]
    [InlineData("|/-{\"Version\":\"0.9\"}-/|text", "text of 0 and 9")]
    [InlineData("|/-{\"Version\":\"0.9\"}-/|bad", "")]
    public void An_older_state_is_converted_and_an_unreadable_one_begins_anew(string file, string text)
    {
        var (notes, saves) = Play(stage);
        notes.Text = "x";
        // Saving once creates the file, so that SaveFile has a path to overwrite.
        saves.SerializeGame();
        File.WriteAllText(SaveFile, file);
        using var log = new LogRecorder();
        Assert.Equal(text, Again().Text);
        Assert.Equal(text == "", log.Has(LogType.Warning, "Notes begins anew"));
    }

    [Fact]
    public void Saves_come_after_two_minutes_and_then_each_minute_even_if_one_fails()
    {
        using var log = new LogRecorder();
        var broken = ServiceManager.Register<Broken>();
        var (notes, _) = Play(stage);
        notes.Text = "kept";
        Minute();
        Assert.Equal(0, broken.Tries);
        Minute();
        Assert.Equal(1, broken.Tries);
        Assert.True(log.Has(LogType.Exception, "Could not serialize Broken"));
        Assert.EndsWith("kept", File.ReadAllText(SaveFile));
        // Five short frames add up to 0.625 seconds: a failed save is not tried again at once but
        // only when the next minute is over.
        stage.Frames(5);
        Assert.Equal(1, broken.Tries);
        Minute();
        Assert.Equal(2, broken.Tries);

        void Minute()
        {
            // 240 frames of 0.25 seconds make 60, and 0.25 is exact in binary, so no rounding
            // shifts the minute.
            for (var i = 0; i < 240; i++) stage.Frame(0.25);
        }
    }

    [Fact]
    public void Slots_keep_an_earlier_state_and_all_can_be_deleted()
    {
        var (notes, saves) = Play(stage);
        notes.Text = "early";
        saves.SerializeGame();
        saves.SaveTo("slot");
        notes.Text = "late";
        saves.SerializeGame();
        Assert.True(saves.LoadFrom("slot"));
        Assert.False(saves.LoadFrom("nowhere"));
        // The effect of LoadFrom is read through a new start, so it is the files that must hold
        // "early" again.
        Assert.Equal("early", Again().Text);
        Assert.True(saves.DeleteSaveGame("notes"));
        Assert.False(saves.DeleteSaveGame("notes"));
        Assert.Equal("", Again().Text);
    }

    /// <summary>
    /// These names lead back to the containing folder or above it. Both directions must throw, and
    /// the ordinary savegame must stay as it was.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData(".")]
    [InlineData("..")]
    [InlineData("slot/..")]
    public void A_slot_that_is_no_folder_of_its_own_is_refused(string slot)
    {
        var (notes, saves) = Play(stage);
        notes.Text = "kept";
        saves.SerializeGame();
        Assert.Throws<ArgumentException>(() => saves.SaveTo(slot));
        Assert.Throws<ArgumentException>(() => saves.LoadFrom(slot));
        Assert.Equal("kept", Again().Text);
    }

    [Fact]
    public void Before_another_scene_it_saves_and_then_waits_to_be_loaded_again()
    {
        var (notes, saves) = Play(stage);
        notes.Text = "before";
        saves.OnBeforeSceneChanged();
        saves.OnAfterSceneChanged();
        notes.Text = "after";
        // A pause normally saves, but after the scene change the service waits for a new load, so
        // "after" must not replace "before".
        stage.Pause(true);
        Assert.Equal("before", Again().Text);
    }

    /// <summary>The same player at the next start.</summary>
    private Notes Again() => Play(new Stage(stage.Folder)).Notes;

    private static (Notes Notes, SerializationService Saves) Play(Stage stage)
    {
        var saves = ServiceManager.Register<SerializationService>();
        var notes = ServiceManager.Register<Notes>();
        // Both services are registered before loading starts, so that Notes takes part in it.
        // Initialize is a routine and advances only with frames, hence the loop.
        saves.StartRoutine(saves.Initialize());
        while (!saves.IsInitialized) stage.Frame();
        Assert.True(notes.Complete);
        return (notes, saves);
    }

    private sealed class Notes : IService, IGameSerializer
    {
        public string Text { get; set { field = value; Serialized = false; } } = "";
        public bool Serialized { get; set; }
        public bool DeSerialized { get; set; }
        public bool Complete { get; private set; }

        public string Serialize() => Text;
        /// <summary>
        /// "bad" throws before the assignment, so Text keeps its former value. Any other text goes
        /// through the setter and clears Serialized.
        /// </summary>
        public void Deserialize(string json) => Text = json == "bad" ? throw new FormatException("on purpose") : json;
        public string ConvertOldJson(string oldJson, int gameVersion, int patchVersion) =>
            oldJson == "bad" ? oldJson : $"{oldJson} of {gameVersion} and {patchVersion}";
        public void OnAllDeserialized() => Complete = true;
    }

    private sealed class Broken : IService, IGameSerializer
    {
        public int Tries { get; private set; }
        public bool Serialized { get; set; }
        public bool DeSerialized { get; set; }

        public void Deserialize(string json) { }

        public string Serialize()
        {
            // Counted before the throw, so that failed attempts show as well.
            Tries++;
            throw new InvalidOperationException("on purpose");
        }
    }
}
