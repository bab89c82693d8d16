/*
 * Sets up a Localization with known texts and the services around it, and loads it through a
 * server that answers from memory. The public constructor takes the texts directly, while Common
 * reads one column of the game's own file; both end in the private constructor. Localization is
 * reached through the static locator, which disposing closes again.
 */
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Tests.Game.Calls;
using Halvorn.Tests.Game.Commands;
using Halvorn.Tests.Game.Ui;
using Halvorn.Tests.Game.Users;

namespace Halvorn.Tests.Game.Texts;

/// <summary>The texts of the game as it has them after loading: those that a test gives, or those of the server's file "common".</summary>
internal sealed class TestTexts : IDisposable
{
    private readonly GameScreen screen = new();
    private readonly string folder = Directory.CreateTempSubdirectory("fennic").FullName;

    /// <summary>
    /// A key that is given twice makes ToDictionary throw.
    /// </summary>
    public TestTexts(params (string Key, string Text)[] texts) : this(texts.ToDictionary(text => text.Key, text => text.Text)) { }

    private TestTexts(Dictionary<string, string> texts)
    {
        // Set before Localization is made, so that whatever is kept in the data folder lands in a
        // temporary one of this test.
        screen.World.System<Folders>().Data = folder;
        Server.Answers["getSupportedLanguages"] = _ => new[] { "en", "de" };
        // The request names the size first and the start second: 1000 and 2000 out of 2500 texts
        // give the last 500.
        Server.Answers["getLocalizationPart"] = part => new { loca = texts.Skip((int)part[1]!).Take((int)part[0]!).ToDictionary() };
        // Answers any single key with the same word, by which tests recognise a text that was
        // fetched afterwards.
        Server.Answers["getLocalization"] = key => new { hash = key[0], value = "late" };
        Localization = new(screen.Bus, new UtilService(Server));
        screen.Services.RegisterInstance<ILocalization>(null, Localization);
        screen.Services.RegisterInstance<IUserManager>(null, User);
        screen.Services.RegisterInstance<IBatchManager>(null, new TestBatches());
        // Comes last because loading needs the answers and the services set up above.
        Localization.Initialize();
    }

    public AnsweringServer Server { get; } = new();
    public TestUser User { get; } = new();
    public Localization Localization { get; }

    /// <param name="column">1 for English, 2 for German.</param>
    public static TestTexts Common(int column)
    {
        var file = Path.Combine(AppContext.BaseDirectory, "content", "server", "texts", "common.tsv");
        return new(File.ReadLines(file).Select(line => line.Split('\t')).ToDictionary(cells => cells[0], cells => cells[column]));
    }

    /// <summary>
    /// The screen is closed before the folder that its world was using is deleted.
    /// </summary>
    public void Dispose()
    {
        screen.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
