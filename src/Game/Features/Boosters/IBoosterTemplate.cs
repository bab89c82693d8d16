using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>A kind of card pack.</summary>
public interface IBoosterTemplate
{
    MongoId Id { get; }
    string NameTranslation { get; }
    string DescriptionTranslation { get; }
    string Icon { get; }
}
