/*
 * Writes a damaged table into a temporary content folder, has Tables read it as Animal rows and
 * compares the whole message of the InvalidDataException, then deletes the folder even when the
 * assertion fails.
 */
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Content;

namespace Halvorn.Tests.Server.Content;

public sealed class TableFileTests
{
    [Theory]
    [InlineData("id\tlevel\n\nlion\t3\nbear", "zoo.tsv(4): 1 cells for 2 columns.")]
    [InlineData("id\tlevel\n\nlion\t3\nbear\ttwo", "zoo.tsv(4): \"two\" is no level.")]
    public void A_damaged_table_names_its_line(string content, string complaint)
    {
        var folder = Directory.CreateTempSubdirectory("fennic-tables-").FullName;
        try
        {
            Directory.CreateDirectory(Path.Combine(folder, "tables"));
            File.WriteAllText(Path.Combine(folder, "tables", "zoo.tsv"), content);
            var tables = new Tables(new ServerOptions { DataFolder = "", ContentFolder = folder });
            Assert.Equal(complaint, Assert.Throws<InvalidDataException>(() => tables.Read<Animal>("zoo")).Message);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    public sealed record Animal(string Id, int Level);
}
