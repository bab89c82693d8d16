using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>A kind of card pack.</summary>
public interface IBoosterTemplate
{
    MongoId Id { get; }
    string NameTranslation { get; }
    string DescriptionTranslation { get; }

    /// <summary>What it can hold.</summary>
    string ContentDescriptionTranslation { get; }

    string Icon { get; }
    string IconSmall { get; }
}
