using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>A list of the publisher's mobile site, as it was last downloaded.</summary>
public abstract class JSONDataList
{
    /// <summary>The text that it was read from. Empty until there was one.</summary>
    public string JSON { get; private set; } = "";

    /// <returns>It differs from what was there.</returns>
    /// <exception cref="JsonException">It is no list. What was there stays.</exception>
    public bool Update(string text)
    {
        if (text == JSON) return false;
        Read(text);
        JSON = text;
        return true;
    }

    /// <summary>It will be downloaded anew.</summary>
    public void Forget() => JSON = "";

    protected abstract void Read(string text);
}
