/*
 * Tests the storage layer directly on a database file, without a server: how document classes are
 * declared, how old documents are brought up to date, how a failed attempt is undone, and who may
 * write to whom. DocumentKinds knows the classes, Documents hands out objects of them, and
 * Database holds the rows. Change ties them together by running a deed on fresh Documents and
 * committing what it changed. The small classes at the end are right or wrong declarations for
 * these tests.
 */
using System.Text;
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Server.Json;
using Halvorn.Fennic.Server.Storage;
using Microsoft.Data.Sqlite;

namespace Halvorn.Tests.Server.Storage;

public sealed class DocumentTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("fennic").FullName;
    private readonly DocumentKinds kinds = new([typeof(Account), typeof(Wallet), typeof(Shelf), typeof(Letterbox)]);
    private readonly Database database;

    public DocumentTests() => database = new Database(Path.Combine(folder, "server.db"));

    [Fact]
    public void Each_stored_class_needs_a_name_of_its_own_and_steps_without_a_gap()
    {
        // Purse declares the same name as Wallet, and two classes under one name could not be told
        // apart in the database.
        Fails("both stored", () => new DocumentKinds([typeof(Wallet), typeof(Purse)]));
        Fails("steps", () => new DocumentKinds([typeof(Gap)]));
        // Takes the server's own types except Wallet, so a place that uses Wallet is left without
        // a declared kind.
        Fails("Wallet can't be stored", () => new DocumentKinds(AllBut(typeof(Wallet)), DocumentUses.All));
        Fails("Decoration] can't be stored", () => new DocumentKinds([typeof(Layer<>), typeof(UndeclaredDecoration)]));
        Fails("lacks", () => new Documents(database, kinds).Get<StringBuilder>("ada"));

        static Type[] AllBut(Type left) => [.. left.Assembly.GetTypes().Where(type => type != left)];

        // Checks part of the message too, since all these mistakes throw the same type of
        // exception.
        static void Fails(string words, Func<object> deed) =>
            Assert.Contains(words, Assert.Throws<InvalidOperationException>(deed).Message);
    }

    [Fact]
    public void Stored_documents_take_each_step_once_and_a_later_version_is_left_alone()
    {
        // Writes the row directly, in the shape of the first version with a single letter, because
        // Documents would write the current shape.
        database.Commit(() => database.Write(new DocumentKey("Letterbox", "ada", ""), """{"letter":"hello"}"""u8.ToArray()));

        kinds.BringUpToDate(database);
        // The second run must find nothing to do. If it repeated the last step, there would be two
        // welcomes.
        kinds.BringUpToDate(database);

        Assert.Equal(["hello", "welcome"], new Documents(database, kinds).Get<Letterbox>("ada").Letters);
        // FirstLetterbox has no steps, so the stored document, already brought to version 3, is
        // newer than what this class knows and is rejected.
        Assert.Throws<InvalidDataException>(() => new DocumentKinds([typeof(FirstLetterbox)]).BringUpToDate(database));

        var later = Path.Combine(folder, "later.db");
        // Without pooling, the file is closed when the connection is disposed, so Database opens
        // it with no other connection left on it.
        using (var connection = new SqliteConnection($"Data Source={later};Pooling=false"))
        {
            connection.Open();
            using var command = new SqliteCommand("PRAGMA user_version = 1000", connection);
            command.ExecuteNonQuery();
        }
        Assert.Throws<InvalidDataException>(() => new Database(later));
    }

    [Fact]
    public void A_failed_attempt_is_undone_to_the_last_corner_and_the_one_before_stands()
    {
        Change(documents => documents.Get<Shelf>("eve").Label = "stored");
        string? expected = null;
        Change(documents =>
        {
            documents.Attempt(() =>
            {
                var shelf = documents.Get<Shelf>("ada");
                shelf.Boxes["a"] = [new Shelf { Label = "inner", Tags = ["x"] }];
                shelf.Notes["list"] = new JsonArray(1);
                // Dictionary creates its key collection on first use and keeps it. Reading it here
                // means that the check of Keys after the undo covers that object as well.
                _ = shelf.Boxes.Keys;
                return expected = Encoding.UTF8.GetString(Wire.Write(shelf));
            });
            // Changes the shelf at several depths, creates one for bob, and removes those of eve
            // and ada before it fails. The undo has to reach nested lists, sets and JSON nodes,
            // not just the top object.
            Assert.Throws<Refusal>(() => documents.Attempt<bool>(() =>
            {
                var shelf = documents.All<Shelf>().Single(found => found.Owner == "ada").Document;
                (shelf.Boxes["a"][0].Label, shelf.Boxes["b"]) = ("changed", []);
                shelf.Boxes["a"][0].Tags.Add("y");
                shelf.Notes["list"]!.AsArray().Add(2);
                documents.Get<Shelf>("bob");
                documents.RemoveAllOf("eve");
                documents.Remove<Shelf>("ada");
                throw new Refusal("No.");
            }));
            Assert.Equal(["a"], documents.Get<Shelf>("ada").Boxes.Keys);
            Assert.Contains("x", documents.Get<Shelf>("ada").Boxes["a"][0].Tags);
        });

        var stored = database.ReadAll("Shelf").ToDictionary(row => row.Key.Owner, row => Encoding.UTF8.GetString(row.Body));
        // Bob's shelf is gone and eve's is back, while ada's, made by the earlier attempt in the
        // same Documents, is stored exactly as that attempt left it.
        Assert.Equal(["ada", "eve"], stored.Keys.Order());
        Assert.Equal(expected, stored["ada"]);
    }

    [Fact]
    public void Another_player_must_exist_and_only_what_is_declared_can_be_written_to_him()
    {
        Change(documents => documents.Get<Account>("eve"));

        Assert.Throws<Refusal>(() => AsAda(ada => ada.Other("nobody")));
        // Shelf does not declare OthersMayWrite, so changing eve's fails. Merely reading it is
        // allowed, as the letter below does with its label.
        Assert.Throws<InvalidOperationException>(() => AsAda(ada => ada.Other("eve").Get<Shelf>().Label = "mine"));
        Assert.Throws<InvalidOperationException>(() => AsAda(ada => ada.Other("eve").Find<Account>()!.Name = "Fool"));
        AsAda(ada =>
        {
            ada.Other("eve").Get<Letterbox>().Letters.Add($"hello{ada.Other("eve").Get<Shelf>().Label}");
            // The way through eve leads back to ada herself, so this counts as writing to her own
            // shelf and succeeds.
            ada.Other("eve").Other("ada").Get<Shelf>().Label = "my own";
        });

        // Reading eve's shelf must not store an empty one for her, so only the account and the
        // letterbox are found.
        Assert.Equal(["Account", "Letterbox"], database.ReadAll().Where(row => row.Key.Owner == "eve").Select(row => row.Key.Kind).Order());
        Assert.Equal("my own", new Documents(database, kinds).Get<Shelf>("ada").Label);
    }

    public void Dispose()
    {
        // The database has to let go of its file before the folder is deleted, since Windows
        // refuses to delete an open file.
        database.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void AsAda(Action<Player> deed) => Change(documents => deed(new Player(documents, "ada", DateTimeOffset.UnixEpoch)));

    /// <summary>
    /// Starts with new Documents each time, so a later change sees only what was committed. A deed
    /// that throws commits nothing. The deed has to change something, because the result of Changes
    /// is taken as not null.
    /// </summary>
    private void Change(Action<Documents> deed)
    {
        var documents = new Documents(database, kinds);
        deed(documents);
        database.Commit(documents.Changes()!);
    }

    /// <summary>
    /// Holds the sorts of mutable values that an undo must restore: a plain property, a set, nested
    /// documents in lists, and free JSON.
    /// </summary>
    [Document("Shelf")]
    private sealed class Shelf
    {
        public string Label { get; set; } = "";
        public HashSet<string> Tags { get; set; } = [];
        public Dictionary<string, List<Shelf>> Boxes { get; set; } = [];
        public JsonObject Notes { get; set; } = [];
    }

    [Document("Letterbox", OthersMayWrite = true)]
    private sealed class Letterbox
    {
        public List<string> Letters { get; set; } = [];

        /// <summary>
        /// Needs the list that step 2 creates, and would fail on a missing one. The steps stand
        /// here in reverse, so their numbers must decide the order: "hello" first becomes ["hello"]
        /// and then ["hello", "welcome"].
        /// </summary>
        [StepToVersion(3)]
        private static void Greet(JsonObject stored) => stored["letters"]!.AsArray().Add("welcome");

        [StepToVersion(2)]
        private static void HoldSeveral(JsonObject stored) => stored["letters"] = new JsonArray((string)stored["letter"]!);
    }

    [Document("Letterbox")] private sealed class FirstLetterbox;
    [Document("Wallet")] private sealed class Purse;

    [Document("Gap")]
    private sealed class Gap
    {
        /// <summary>
        /// Step 2 is missing before this one, which is what the constructor of DocumentKinds has to
        /// reject.
        /// </summary>
        [StepToVersion(3)] private static void Leap(JsonObject stored) => stored.Clear();
    }

    /// <summary>
    /// Derives from ParkObject without a Document attribute, so a Layer of it has no name to be
    /// stored under.
    /// </summary>
    private sealed class UndeclaredDecoration : ParkObject
    {
        public override string TemplateId { get; set; } = "";
    }
}
