namespace Halvorn.Core.Lists;

/// <summary>A paged list that moves by any number of items.</summary>
public interface ISteppedPagedList : IPagedList
{
    void NextPage(int amount);
    void PreviousPage(int amount);
}
