using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Templates;

/// <summary>One value for each set, in the order in which they were asked for.</summary>
public sealed class TemplateRequestResult : List<JToken?>;
