using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Portal;

/// <summary>A refusal of the web portal.</summary>
public sealed partial record PortalLoginError(PortalErrorCode ErrorCode, IPortalErrorMessages? ErrorMessages)
{
    /// <summary>Reads {"code": 102, "error": "..."}. In place of the text there may be one for each entry.</summary>
    public static PortalLoginError Read(JObject answer) => new(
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
