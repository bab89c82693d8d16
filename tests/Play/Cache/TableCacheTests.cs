/*
 * Plays a game, quits and starts it again on the same cache folder to tell what is read from there
 * and what from the server. Both tests compare values or files that only one of the two sources
 * could have left.
 */
using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Cache;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Payments;

namespace Halvorn.Tests.Play.Cache;

public sealed class TableCacheTests : PlayTest
{
    [Fact]
    public void What_has_not_changed_is_read_from_the_disk_and_what_is_damaged_comes_from_the_server()
    {
        game.Start();
        var fuel = game.Service<IPaymentManager>().GetBuyOption("fuel_pkg_01").Amount;
        game.Run(10);
        var (constants, options) = (FileOf("getGameConstantsTable"), FileOf("getBuyOptions"));
        game.Quit();
        // The server sends 15, so a 14 after the next start can only have come from this file.
        Rewrite(constants, "\"batch_timer_delay\":\"15\"", "\"batch_timer_delay\":\"14\"");
        File.WriteAllText(options, "nonsense");

        game.Start();
        Assert.Equal((14, fuel), (Const.Get("batch_timer_delay"), game.Service<IPaymentManager>().GetBuyOption("fuel_pkg_01").Amount));
        game.Run(10);
        game.Quit();
        // The text written above starts with an n, so a bracket shows that the file has been
        // replaced.
        Assert.StartsWith("[", File.ReadAllText(options));
    }

    [Fact]
    public void Without_the_cache_all_comes_from_the_server_and_nothing_is_kept()
    {
        game.StartServer();
        game.Open();
        DBCache.Instance!.CacheEnabled = false;
        // Creating the folder first lets the deletion succeed whether or not it was there.
        var tables = Directory.CreateDirectory(Path.Combine(game.Host.World.System<Folders>().Cache, GenericCache.CacheFoltername));
        tables.Delete(recursive: true);
        game.EnterPark();
        game.Run(10);
        Assert.False(DBCache.Instance.CacheIsBusy);
        Assert.False(Directory.Exists(tables.FullName));
    }

    /// <summary>Changes a file of the cache without damaging it.</summary>
    internal static void Rewrite(string file, string words, string others) =>
        SealedFile.Write(file, Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(SealedFile.Read(file)).Replace(words, others)));

    /// <summary>
    /// Throws unless the table has exactly one file, so the game must have run long enough to write
    /// it.
    /// </summary>
    private string FileOf(string table) =>
        Directory.GetFiles(Path.Combine(game.Host.World.System<Folders>().Cache, "DataCache", table)).Single();
}
