using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>A kind of park in the table "parks".</summary>
internal sealed record ParkRow(
    string Id, ParkType Type, int Level, Price? Price, IReadOnlyList<string> EnclosureTypes, string Feature, string OpenedBy);
