/*
 * Checks that pooled lists come back empty and in a fitting size, that a handle returns its list a
 * single time, and that an exception pool turns what it gathered into one failure.
 */
using Marvet.Exceptions;
using Marvet.Pooling;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class PoolingTests
{
    /// <summary>
    /// Of 16, 4 and 8, the smallest that is large enough is taken: 5 gets 8. For 20 none is, so the
    /// largest comes. Without a size it is the one released last.
    /// </summary>
    [Theory]
    [InlineData(8, 8)]
    [InlineData(5, 8)]
    [InlineData(20, 16)]
    [InlineData(0, 4)]
    [InlineData(null, 8)]
    public void The_list_pool_hands_out_what_fits(int? asked, int capacity)
    {
        var pool = new ListPool<int>();
        foreach (var released in (int[])[16, 4, 8]) pool.Release(new List<int>(released) { 1, 2 });

        var list = asked is { } size ? pool.Get(size) : pool.Get();

        Assert.Empty(list);
        Assert.Equal(capacity, list.Capacity);
    }

    [Fact]
    public void A_handle_gives_its_element_back_once()
    {
        var pool = new ListPool<int>();
        var handle = pool.GetAuto(10, out var list);
        Assert.Equal(10, list.Capacity);
        handle.Dispose();
        // Were the list released twice, both calls of Get below would hand out the same one to two
        // users.
        handle.Dispose();
        Assert.Same(list, pool.Get());
        Assert.NotSame(list, pool.Get());
    }

    [Fact]
    public void An_exception_pool_makes_one_failure_of_all_and_is_empty_then()
    {
        var (first, second) = (new Exception("first"), new Exception("second"));

        var pool = new ExceptionPool("several");
        pool.Add(first);
        Assert.Equal(("several", first), Said(pool.IntoException()));
        Assert.Null(pool.IntoException());

        pool.Add(first);
        pool.Add(second);
        var both = Assert.IsType<AggregateException>(pool.IntoException());
        // Writes into a list from the shared pool, which would show in the aggregate if that still
        // read from a returned list.
        ListPool<Exception>.Instance.Get().Add(second);
        Assert.Equal([first, second], both.InnerExceptions);

        // Without a message a single exception is thrown by Dispose as it is, not wrapped.
        Assert.Same(first, Assert.Throws<Exception>(() =>
        {
            using var silent = new ExceptionPool(null);
            silent.Add(first);
        }));

        static (string?, Exception?) Said(Exception? failure) => (failure?.Message, failure?.InnerException);
    }
}
