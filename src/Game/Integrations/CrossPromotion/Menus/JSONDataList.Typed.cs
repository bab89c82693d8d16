namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <inheritdoc/>
public sealed class JSONDataList<T> : JSONDataList where T : class
{
    public IReadOnlyList<T> Items { get; private set; } = [];

    protected override void Read(string text) => Items = WebList.Read<T>(text);
}
