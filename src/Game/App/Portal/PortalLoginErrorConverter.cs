using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Portal;

/// <summary>Reads {"code": 102, "error": "..."}. In place of the text there may be one for each entry.</summary>
public sealed partial class PortalLoginErrorConverter : JsonConverter<PortalLoginError>
{
    public override bool CanWrite => false;

    public override PortalLoginError ReadJson(
        JsonReader reader, Type objectType, PortalLoginError? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        Read(JObject.Load(reader));

    public override void WriteJson(JsonWriter writer, PortalLoginError? value, JsonSerializer serializer) =>
        throw new NotSupportedException();

    private static PortalLoginError Read(JObject answer) => new(
        Enum.TryParse<PortalErrorCode>($"{answer["code"]}", ignoreCase: true, out var code) && Enum.IsDefined(code)
            ? code
            : PortalErrorCode.FailedUnknown,
        answer["error"] switch
        {
            JObject error => new PortalErrorMessages((string?)error["name"], (string?)error["pass"], (string?)error["email"]),
            JValue { Value: string error } => new PlainPortalErrorMessages(Links().Replace(error, "")),
            _ => null,
        });

    [GeneratedRegex("<a href[^>]*>|</a>")]
    private static partial Regex Links();
}
