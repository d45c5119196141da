namespace VantoUtils;

/// <summary>A shuffle bag: hands out each index of an array once a cycle, in a random order, and never the same twice in a row.</summary>
public sealed class RandomArrayIndex
{
    /// <summary>Makes a shuffled bag of the indices below a count.</summary>
    public RandomArrayIndex(int count)
    {
        Indices = [.. Enumerable.Range(0, Math.Max(count, 0))];
        Shuffle();
    }

    /// <summary>Raised after every shuffle.</summary>
    public event Action<RandomArrayIndex>? DidShuffle;

    /// <summary>Where the indices go that a resize adds.</summary>
    public enum ResizeExtrasMode
    {
        /// <summary>They first come in the next cycle.</summary>
        Used = 1,

        /// <summary>They still come in this cycle.</summary>
        Unused = 2,

        /// <summary>Either, by chance, weighted by how much of the cycle is used.</summary>
        Random = 3,
    }

    /// <summary>The stored form of a bag.</summary>
    public struct Json
    {
        /// <summary>The place of the index that comes next.</summary>
        public int current;

        /// <summary>The order of the cycle.</summary>
        public int[]? indices;
    }

    /// <summary>The order of this cycle.</summary>
    public List<int> Indices { get; set; }

    /// <summary>The place in <see cref="Indices"/> of the index that comes next.</summary>
    public int CurrentIndex { get; set; }

    /// <summary>How many indices the bag holds.</summary>
    public int Count => Indices.Count;

    /// <summary>The index that comes next; an empty bag has none.</summary>
    public int Current => Indices[CurrentIndex];

    /// <summary>Lets the bag stand for its current index.</summary>
    public static implicit operator int(RandomArrayIndex bag) => bag.Current;

    /// <summary>Hands out the current index and moves on.</summary>
    public int Advance()
    {
        var current = Current;
        Increment();
        return current;
    }

    /// <summary>Moves on and returns the index that is current then.</summary>
    public int Next()
    {
        Increment();
        return Current;
    }

    /// <summary>Moves on, into a new cycle if this one is used up.</summary>
    public void Increment()
    {
        var last = Current;
        if (++CurrentIndex < Count) return;
        CurrentIndex = 0;
        Shuffle();
        if (Count > 1 && Indices[0] == last) Swap(0, Count - 1);
    }

    /// <summary>Puts the indices into a new order.</summary>
    public void Shuffle()
    {
        for (var place = 0; place < Count; place++) Swap(place, Dice.Range(0, Count));
        DidShuffle?.Invoke(this);
    }

    /// <summary>Follows an array that has grown or shrunk, without starting the cycle over.</summary>
    public void Resize(int count, ResizeExtrasMode mode)
    {
        count = Math.Max(count, 0);
        if (count < Count) Shrink(count);
        else if (count > Count) Grow(count, mode);
    }

    /// <summary>Restores a bag from its JSON text, repairing what is wrong in it.</summary>
    public static RandomArrayIndex FromJson(string text) => FromJson(PlainJson.Read<Json>(text));

    /// <summary>Restores a bag from its record, repairing what is wrong in it.</summary>
    public static RandomArrayIndex FromJson(Json json)
    {
        var bag = new RandomArrayIndex(0);
        if (json.indices is null) return bag;
        (bag.Indices, bag.CurrentIndex) = ([.. json.indices], json.current);
        bag.Validate();
        return bag;
    }

    /// <summary>The bag as a record of its own.</summary>
    public Json ToJson() => new() { current = CurrentIndex, indices = [.. Indices] };

    /// <summary>The bag as JSON text.</summary>
    public string ToJsonString(bool prettyPrint = false) => PlainJson.Write(ToJson(), prettyPrint);

    /// <summary>Replaces doubled and impossible indices by those that are missing, and brings the place into the list.</summary>
    public void Validate()
    {
        var seen = new bool[Count];
        for (var place = 0; place < Count; place++)
        {
            if (Indices[place] is >= 0 and var index && index < Count && !seen[index]) seen[index] = true;
            else Indices[place] = -1;
        }

        for (int place = 0, missing = -1; place < Count; place++)
        {
            if (Indices[place] < 0) Indices[place] = missing = Array.IndexOf(seen, false, missing + 1);
        }

        CurrentIndex = Maths.Clamp(CurrentIndex, 0, Count - 1);
    }

    private void Shrink(int count)
    {
        var keptBefore = Indices.Take(CurrentIndex).Count(index => index < count);
        Indices.RemoveAll(index => index >= count);
        CurrentIndex = keptBefore < Count ? keptBefore : 0;
    }

    private void Grow(int count, ResizeExtrasMode mode)
    {
        var wasEmpty = Count == 0;
        var usedShare = wasEmpty ? 0.5f : (2f * CurrentIndex + 1f) / (2f * Count);
        for (var index = Count; index < count; index++)
        {
            var isUsed = mode == ResizeExtrasMode.Used || (mode == ResizeExtrasMode.Random && Dice.Value <= usedShare);
            Indices.Insert(isUsed ? 0 : Math.Min(Dice.Range(CurrentIndex + 1, Count), Count), index);
            if (isUsed) CurrentIndex++;
        }

        // An empty bag has no place in its cycle to keep.
        if (wasEmpty) CurrentIndex = 0;
    }

    private void Swap(int a, int b) => (Indices[a], Indices[b]) = (Indices[b], Indices[a]);
}
