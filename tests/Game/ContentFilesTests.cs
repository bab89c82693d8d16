/*
 * Checks the client's content files for names that lead nowhere. Each folder without a reader of
 * its own goes through Template.Check, which gets the texts of the server as wording, and the test
 * passes only if nothing is reported.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App;
using Marvet.Services.AccountDeletion;

namespace Halvorn.Tests.Game;

public sealed class ContentFilesTests
{
    /// <summary>Folders whose files have readers of their own.</summary>
    private static readonly string[] Others = ["clips", "icons", "manifests", "models", "pictures", "sounds", "tests"];

    /// <summary>
    /// The content is looked for beside the built tests, so it has to be copied there.
    /// </summary>
    private static readonly string Content = Path.Combine(AppContext.BaseDirectory, "content");

    [Fact]
    public void Every_file_names_only_what_there_is()
    {
        // The assemblies are made known before the check, so that classes named in the files can
        // be found in them.
        Classes.Add(typeof(UserAccountDeletionService).Assembly);
        Classes.Add(typeof(FennicGame).Assembly);
        Classes.Add(typeof(ContentFilesTests).Assembly);
        // A new folder is checked without further ado unless it is added to Others.
        var folders = Directory.GetDirectories(Path.Combine(Content, "client")).Select(folder => Path.GetFileName(folder)).Except(Others);
        Assert.Empty(folders.SelectMany(folder => Template.Check(folder, new Words())));
    }

    private sealed class Words : IWording
    {
        /// <summary>
        /// Skips the heading and empty lines of each file. A key that occurs twice, even in two
        /// files, or a line without a tab throws here.
        /// </summary>
        private readonly Dictionary<string, string> texts = Directory.GetFiles(Path.Combine(Content, "server", "texts"))
            .SelectMany(file => File.ReadLines(file).Skip(1))
            .Where(line => line != "")
            .Select(line => line.Split('\t'))
            .ToDictionary(cells => cells[0], cells => cells[1]);

        public string? Find(string key) => texts.GetValueOrDefault(key);
    }
}
