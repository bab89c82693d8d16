/*
 * Checks which newsletter addresses pass by form alone: tags, capitals and a quoted name with a
 * space do, while a domain without a dot, a bare space, two addresses or nothing at all don't.
 */
using Halvorn.Fennic.Integrations.Newsletter;

namespace Halvorn.Tests.Game.Newsletter;

public sealed class NewsletterTests
{
    [Theory]
    [InlineData("ada@example.org", true)]
    [InlineData("Ada.Lovelace+zoo@EXAMPLE.co.uk", true)]
    [InlineData("\"ada lovelace\"@example.org", true)]
    [InlineData("ada@example", false)]
    [InlineData("ada lovelace@example.org", false)]
    [InlineData("ada@example.org, bea@example.org", false)]
    [InlineData("", false)]
    public void An_address_is_known_by_its_form(string address, bool valid) =>
        Assert.Equal(valid, NewsletterService.IsEmailValid(address));
}
