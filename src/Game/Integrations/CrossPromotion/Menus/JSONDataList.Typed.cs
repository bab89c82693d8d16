/*
 * Reads a downloaded text into typed entries, which replace the old ones only when reading
 * succeeds.
 */
namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <inheritdoc/>
public abstract class JSONDataList<T> : JSONDataList where T : JSONData
{
    public IReadOnlyList<T> Items { get; private set; } = [];

    protected sealed override void Read(string text) => Items = WebList.Read<T>(text);
}
