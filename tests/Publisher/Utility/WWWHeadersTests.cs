/*
 * Checks that header helpers return the dictionary for chaining, encode name and password as
 * Base64 of "fox:de n", and throw for a header already present.
 */
using Marvet.Utility;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class WWWHeadersTests
{
    [Fact]
    public void Headers_are_added_once()
    {
        var headers = new Dictionary<string, string>();
        headers.AddAuthorizationHeader("fox", "de n").AddCookieHeader("a=b");
        Assert.Equal("Basic Zm94OmRlIG4=", headers["Authorization"]);
        Assert.Equal("a=b", headers["Cookie"]);
        Assert.Throws<ArgumentException>(() => headers.AddCookieHeader("c=d"));
    }
}
