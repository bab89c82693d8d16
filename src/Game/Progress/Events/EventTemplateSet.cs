/*
 * Reads the server's JSON array into event templates one by one, so that a bad entry costs only
 * itself. The converter creates an object by the entry's type, fills it and then checks its dates.
 * An input that isn't an array still fails as a whole, because it is loaded outside the try.
 */
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>The events that the server offers. One that can't be read, or whose dates can't be, is left out.</summary>
[JsonConverter(typeof(Reader))]
public sealed class EventTemplateSet
{
    public IReadOnlyList<IEventTemplate> Templates { get; private init; } = [];

    private sealed class Reader : JsonConverter<EventTemplateSet>
    {
        public override bool CanWrite => false;

        public override EventTemplateSet ReadJson(
            JsonReader reader, Type objectType, EventTemplateSet? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
            new() { Templates = [.. JArray.Load(reader).Select(each => Read(each, serializer)).OfType<IEventTemplate>()] };

        public override void WriteJson(JsonWriter writer, EventTemplateSet? value, JsonSerializer serializer) =>
            throw new NotSupportedException();

        private static VOEventTemplate? Read(JToken token, JsonSerializer serializer)
        {
            try
            {
                // An entry that is no object, or whose type isn't known, is dropped without a
                // warning.
                if (KnownClasses<VOEventTemplate>.Create($"{(token as JObject)?["type"]}") is not { } template) return null;
                using var content = token.CreateReader();
                serializer.Populate(content, template);
                // No start date is allowed. With one, Dates must exist and be in order; a null
                // Dates compares as unequal to true and the event is left out.
                if (template.StartDate is null || template.Dates?.AreInOrder == true) return template;
                Log.Warning($"The event {template.Id} is left out: its dates are in no order.");
            }
            catch (Exception error) when (error is JsonException or FormatException or OverflowException or ArgumentException)
            {
                Log.Warning($"An event is left out: {error.Message}");
            }
            return null;
        }
    }
}
