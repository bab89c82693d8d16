/*
 * Supplies a new VOWaste for reading; neither the requested type nor the JSON influences which
 * class is made.
 */
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>Reads a piece of litter.</summary>
public class VOWasteConverter : JsonCreationConverter<VOWaste>
{
    protected override VOWaste Create(Type objectType, JObject jObject) => new();
}
