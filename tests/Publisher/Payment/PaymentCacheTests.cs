/*
 * Checks when packages for sale come from the payment file and when they are fetched again. Ask
 * opens a new cache on the same path for each call, so one call sees just what an earlier one left
 * on disk, and the field asked counts the fetches.
 */
using Marvet.Await;
using Marvet.Caching;
using Marvet.Caching.Expiration;
using Marvet.Caching.Extensions;
using Marvet.Payment;
using Marvet.Payment.Caching;

namespace Halvorn.Tests.Publisher.Payment;

[Collection(LogRecorder.Turns)]
public sealed class PaymentCacheTests
{
    private readonly Stage stage = new();
    private int asked;

    private string FilePath => Path.Combine(stage.Folder, "payment");

    [Fact]
    public void Packages_are_fetched_once_and_again_when_the_file_is_damaged_or_there_are_others()
    {
        Assert.Equal("a", Ask("a"));
        // The answer to the second call is still "a", out of the file. The damaged file and the
        // clearing cost one fetch each, which with the first makes 3.
        Assert.Equal("a", Ask("b"));
        File.WriteAllText(FilePath, "no archive at all");
        Assert.Equal("c", Ask("c"));
        Assert.Equal("d", Ask("d", clear: true));
        Assert.Equal(3, asked);
    }

    [Fact]
    public void A_run_that_is_killed_leaves_no_packages_of_before()
    {
        Assert.Equal("a", Ask("a"));
        var killed = new PaymentCache(FilePath);
        // There is no Flush or Dispose after this, so Clear alone has to make the stored packages
        // void.
        killed.Clear();
        Assert.Equal("b", Ask("b"));
    }

    [Fact]
    public void A_file_that_cannot_be_opened_leaves_the_shop_working()
    {
        using var log = new LogRecorder();
        Directory.CreateDirectory(stage.Folder);
        // The open handle shares nothing, so both calls must fetch for themselves.
        using var taken = File.Open(FilePath, FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        Assert.Equal(("a", "b"), (Ask("a"), Ask("b")));
    }

    /// <summary>As in a run of its own.</summary>
    private string Ask(string onSale, bool clear = false)
    {
        using var cache = new PaymentCache(FilePath);
        if (clear) cache.Clear();
        var kept = cache.GetCacheFor<PaymentPackage>("packages");
        var list = kept.GetCachedOrQueryAsync(() =>
        {
            asked++;
            return new CompletedAwaitable<(List<PaymentPackage>, ICacheExpiration?)>(([new() { Identifier = onSale }], CacheExpiration.AfterDelay(TimeSpan.FromDays(1))));
        });
        kept.Flush();
        return list.GetAwaiter().GetResult()[0].Identifier;
    }
}
