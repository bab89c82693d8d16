using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Texts;

/// <summary>Texts by their keys.</summary>
[JsonConverter(typeof(AnnoyingIosHashtableConverter))]
public sealed class AnnoyingIosHashtable : Dictionary<string, string>;
