using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>A picture of a game in the catalogue.</summary>
public sealed record AppImage([property: JsonProperty("link_img")] string LinkImg);
