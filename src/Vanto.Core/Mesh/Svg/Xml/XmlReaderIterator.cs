using System.IO;
using System.Text;
using System.Xml;

namespace VantoVectorGraphics;

/// <summary>Walks the elements of an XML text once, from the first to the last.</summary>
internal sealed partial class XmlReaderIterator(XmlReader reader)
{
    /// <summary>Makes a reader that follows no document type and fetches nothing.</summary>
    public static XmlReader Open(TextReader text) => XmlReader.Create(text, new XmlReaderSettings
    {
        IgnoreComments = true,
        IgnoreProcessingInstructions = true,
        IgnoreWhitespace = true,
        DtdProcessing = DtdProcessing.Ignore,
        ValidationType = ValidationType.None,
        XmlResolver = null,
    });

    /// <summary>Moves to the document element and tells whether it has this name.</summary>
    public bool GoToRoot(string tagName) => reader.MoveToContent() == XmlNodeType.Element && reader.Name == tagName;

    /// <summary>Takes note of the current element; the note outlives the cursor's moving on.</summary>
    public Node VisitCurrent() => new(reader);

    /// <summary>Moves to the next child element, past whatever is unread of the last one; false after the last child.</summary>
    public bool GoToNextChild(Node node)
    {
        while (ReadWithin(node))
        {
            if (reader.NodeType == XmlNodeType.Element && reader.Depth == node.Depth + 1) return true;
        }

        return false;
    }

    /// <summary>Moves past all that an element holds.</summary>
    public void SkipCurrentChildTree(Node node)
    {
        while (ReadWithin(node)) { }
    }

    /// <summary>Moves past the current element and returns its text.</summary>
    public string ReadTextWithinElement()
    {
        var (node, text) = (VisitCurrent(), new StringBuilder());
        while (ReadWithin(node))
        {
            if (reader.NodeType is XmlNodeType.Text or XmlNodeType.CDATA) text.Append(reader.Value);
        }

        return text.ToString();
    }

    private bool ReadWithin(Node node)
    {
        var hasEnded = reader.Depth == node.Depth && (reader.NodeType == XmlNodeType.EndElement || reader.IsEmptyElement);
        return !hasEnded && reader.Read() && reader.Depth > node.Depth;
    }
}
