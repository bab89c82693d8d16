using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>An entry of a list of the publisher's mobile site, which writes its names in small letters with underscores.</summary>
[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public abstract class JSONData;
