using System.IO;
using System.Text;
using System.Xml;

namespace VantoVectorGraphics;

/// <summary>Walks the elements of an XML text once, from the first to the last.</summary>
internal sealed class XmlReaderIterator(XmlReader reader)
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

    /// <summary>One element: its name, attributes and place in the text.</summary>
    internal sealed class Node
    {
        private readonly SVGPropertySheet m_Attributes = [];

        /// <summary>Notes the element that a reader stands on.</summary>
        public Node(XmlReader reader)
        {
            (Name, Depth) = (reader.Name, reader.Depth);
            if (reader is IXmlLineInfo place && place.HasLineInfo()) (Line, Column) = (place.LineNumber, place.LinePosition);
            while (reader.MoveToNextAttribute()) m_Attributes[reader.Name] = reader.Value;
            reader.MoveToElement();
        }

        /// <summary>The tag.</summary>
        public string Name { get; }

        /// <summary>How many elements lie around this one.</summary>
        public int Depth { get; }

        /// <summary>The line of the tag, from 1; 0 when the reader does not tell.</summary>
        public int Line { get; }

        /// <summary>The tag's place in its line.</summary>
        public int Column { get; }

        /// <summary>The "id" attribute; null when it is missing or empty.</summary>
        public string? Id => this["id"] is { Length: > 0 } id ? id : null;

        /// <summary>An attribute's text; null when it is missing.</summary>
        public string? this[string attrib] => m_Attributes.GetValueOrDefault(attrib);

        /// <summary>All attributes.</summary>
        public SVGPropertySheet GetAttributes() => m_Attributes;

        /// <summary>Makes an error that points at this element.</summary>
        public SVGFormatException GetException(string message, Exception? cause = null) => new(message, Line, Column, cause);

        /// <summary>Makes the error for an attribute whose value is none of those it may have.</summary>
        public SVGFormatException GetUnsupportedAttribValException(string attrib) =>
            GetException($"Value '{this[attrib]}' is invalid for attribute '{attrib}'");

        /// <summary>Reads something of this element, so that a bad text or too much work gives an error that points here.</summary>
        public T Blame<T>(Func<T> read)
        {
            try
            {
                return read();
            }
            catch (Exception error) when (error
                is FormatException or OverflowException or KeyNotFoundException or NotImplementedException or InvalidOperationException)
            {
                throw GetException(error.Message, error);
            }
        }

        /// <inheritdoc cref="Blame{T}"/>
        public void Blame(Action read) => Blame(() =>
        {
            read();
            return true;
        });
    }
}
