namespace Halvorn.Fennic.Progress.SeasonPass.Quiz;

/// <inheritdoc cref="VOQuizQuestion"/>
public interface IQuizQuestion
{
    string Id { get; }

    /// <summary>The product that is shown with it.</summary>
    string AnimalId { get; }

    /// <summary>From the beginning, and not only with the answer.</summary>
    bool AnimalVisible { get; }
}
