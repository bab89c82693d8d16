using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Warehouse;

/// <summary>What a stored thing remembers, so that it comes back as it was. Things with equal infos share a stack.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "type")]
internal abstract record ProductInfo;
