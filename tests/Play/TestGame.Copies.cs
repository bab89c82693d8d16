using System.Globalization;

namespace Halvorn.Tests.Play;

/// <content>A long game need not be played again from its beginning: one test keeps what lies on the disk between two visits, and another goes on.</content>
public sealed partial class TestGame
{
    /// <summary>The file of a copy that says when it was made.</summary>
    private const string Moment = "moment";

    /// <summary>Copies all that game and server have stored. The game has been left before.</summary>
    public void Keep(string copy)
    {
        StopServer();
        if (Directory.Exists(copy)) Directory.Delete(copy, recursive: true);
        Copy(folder, copy);
        File.WriteAllText(Path.Combine(copy, Moment), $"{Now:O}");
    }

    /// <summary>Begins where such a copy was made, in place of the first day.</summary>
    public void GoOnFrom(string copy)
    {
        Copy(copy, folder);
        Pass(DateTimeOffset.Parse(File.ReadAllText(Path.Combine(copy, Moment)), CultureInfo.InvariantCulture) - Now);
    }

    internal static void Copy(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var place = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Copy(file, place, overwrite: true);
        }
    }
}
