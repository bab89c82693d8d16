using System.Globalization;
using System.Text;
using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Json;

/// <summary>The one form of JSON that client and server speak. For each value, the first converter that takes its type counts.</summary>
public sealed class ClientJsonConverter : IJsonConverter
{
    private static readonly JsonSerializerSettings Settings = new()
    {
        // What looks like a date may be somebody's name.
        DateParseHandling = DateParseHandling.None,
        ContractResolver = new ClientContracts(),
        Converters =
        [
            new BoolConverter(),
            new CompletionTimeConverter(),
            new DateTimeFromUnixConverter(),
            new MongoIdConverter(),
            new ShopPriceConverter(),
            new HVStringEnumConverter(),
            new WebMessagePostDataConverter(),
            new TransferDataConverter<object?>(),
            new TransferDataConverter<int>(),
        ],
    };

    internal static readonly JsonSerializer Filling = JsonSerializer.Create(Settings);
    private static readonly JsonSerializer Replacing =
        JsonSerializer.Create(new(Settings) { ObjectCreationHandling = ObjectCreationHandling.Replace });

    /// <summary>What the last text was written in. Whoever writes meanwhile, on another thread or within a value, takes a new one.</summary>
    private StringBuilder? spare;

    public string SerializeObject(object? value) => SerializeObject(value, Formatting.None);

    public string SerializeObject(object? value, Formatting formatting)
    {
        var text = Interlocked.Exchange(ref spare, null) ?? new();
        Write(value, text, formatting);
        var written = text.ToString();
        spare = text.Clear();
        return written;
    }

    public void Write(object? value, StringBuilder text) => Write(value, text, Formatting.None);

    public T? DeserializeObject<T>(string text)
    {
        using var reader = Open(text);
        return Filling.Deserialize<T>(reader);
    }

    public void PopulateObject(object data, string value, bool replaceValues)
    {
        using var reader = Open(value);
        (replaceValues ? Replacing : Filling).Populate(reader, data);
    }

    private void Write(object? value, StringBuilder text, Formatting formatting)
    {
        using var writer = new JsonTextWriter(new StringWriter(text, CultureInfo.InvariantCulture))
        {
            Formatting = formatting, ArrayPool = CharPool.Shared,
        };
        Filling.Serialize(writer, value);
    }

    private static JsonTextReader Open(string text) => new(new StringReader(text)) { ArrayPool = CharPool.Shared };
}
