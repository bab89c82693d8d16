/*
 * Checks how texts are loaded from the server and looked up by key, with their placeholders
 * filled. TestTexts plays the server and has loaded what it was given by the time its constructor
 * returns, so the tests can call Loca at once. A key that was not loaded is fetched singly, and
 * the server answers "late" to that.
 */
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Tests.Game.Texts;

public sealed class LocalizationTests
{
    /// <summary>
    /// A part holds up to 1000 texts, and a full one leads to another request. With exactly 1000
    /// the second part is empty; 2500 come as 1000, 1000 and 500.
    /// </summary>
    [Theory]
    [InlineData(999, 1)]
    [InlineData(1000, 2)]
    [InlineData(2500, 3)]
    public void Texts_are_loaded_until_a_part_is_not_full(int count, int parts)
    {
        using var texts = new TestTexts([.. Enumerable.Range(0, count).Select(i => ($"key_{i}", $"{i}"))]);
        Assert.Equal((count, parts), (texts.Localization.CurrentSize, texts.Server.Asked.Count(method => method == "getLocalizationPart")));
        // The last key shows that the last part was taken over too.
        Assert.Equal($"{count - 1}", Loca.Get($"key_{count - 1}"));
    }

    [Fact]
    public void Values_take_the_places_that_are_named_for_them()
    {
        // The text holds a backslash and an n, as a server would send it, and comes out with a
        // real line break. Places are written either as $name or as [amount].
        using var texts = new TestTexts(("prize", "$name gets [amount]\\ncoins"));
        Assert.Equal("Ida gets 5\ncoins", Loca.Get("prize", "name", "Ida", "amount", "5"));
        // A name without a value fills nothing, and the places stay visible.
        Assert.Equal("$name gets [amount]\ncoins", Loca.Get("prize", "name"));
        Assert.Equal("Ida gets [amount]\ncoins", Loca.Get("prize", new Dictionary<string, string> { ["name"] = "Ida" }));
    }

    [Fact]
    public void Players_are_called_by_the_name_that_they_have_chosen()
    {
        using var texts = new TestTexts(("greeting", "Hello $username!"), ("generic_player_name", "keeper of $username"));
        // Until the name is validated the generic one is used. Its own $username stays as it is,
        // because text that was put in is not searched again.
        Assert.Equal("Hello keeper of $username!", Loca.Get("greeting"));
        texts.User.Record.Settings.UsernameValidated = true;
        Assert.Equal("Hello Ada!", Loca.Get("greeting"));
    }

    [Fact]
    public void The_word_for_a_player_without_a_name_is_fetched_like_any_other()
    {
        using var texts = new TestTexts(("greeting", "Hello $username!"));
        // The first call gets the bare key and sets off the request; by the second the answer is
        // there.
        Assert.Equal("Hello generic_player_name!", Loca.Get("greeting"));
        Assert.Equal("Hello late!", Loca.Get("greeting"));
    }

    [Fact]
    public void A_missing_text_shows_its_key_until_it_has_come()
    {
        using var texts = new TestTexts();
        Assert.Equal("news", Loca.Get("news"));
        Assert.Equal("late", Loca.Get("news"));
    }
}
