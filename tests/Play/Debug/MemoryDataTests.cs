/*
 * Samples memory twice on the debug page, dumps the result to a file and checks its section
 * headings, then checks without a running game how a time and a label form the file name.
 */
using Halvorn.Fennic.Debug.Pages.Memory;

namespace Halvorn.Tests.Play.Debug;

public sealed class MemoryDataTests : PlayTest
{
    [Fact]
    public void A_dump_lists_what_is_in_memory()
    {
        game.Tester = true;
        game.Start();
        game.OpenPage("MemoryData");
        game.Press("Sample");
        game.Press("Sample");
        game.Picture("debug-memory");
        game.Press("Dump");

        // Fails too if an earlier dump still lies in the folder.
        var file = Assert.Single(Directory.GetFiles(MemoryData.GetDumpPath()));
        File.Copy(file, Path.Combine(TestGame.Artifacts, "debug-memory.log"), overwrite: true);
        var lines = File.ReadAllLines(file);
        foreach (var kind in (string[])["Mesh", "Audio", "Materials", "Shader", "Script", "SceneNode", "Components"])
            Assert.Contains($"#### {kind} ####", lines);
    }

    /// <summary>
    /// An empty label adds nothing, and "scenes_" is dropped from the front. Slashes, apostrophe
    /// and asterisks become underscores, while dots, spaces and "ë" stay.
    /// </summary>
    [Theory]
    [InlineData("", "2024-03-07-09-05-41.log")]
    [InlineData("scenes_park", "2024-03-07-09-05-41 park.log")]
    [InlineData("../../Zoë's *new* zoo", "2024-03-07-09-05-41 .._.._Zoë_s _new_ zoo.log")]
    public void A_name_becomes_part_of_a_file_name(string label, string name) =>
        Assert.Equal(name, MemoryData.GetDumpName(new(2024, 3, 7, 9, 5, 41), label));
}
