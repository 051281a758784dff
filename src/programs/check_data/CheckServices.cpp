#include "core/XmlHelper.h"
#include "platform/Desktop.h"
#include "programs/check_data/Checks.h"

void CheckServices(const DataSet& data) {
    data.NeedNames(nullptr);
    for (const XmlElement& row : data.Rows("address")) {
        const std::string address = XmlHelper::GetAttrString(row.Attribute("value"));
        if (!address.empty() && !Desktop::IsWebAddress(address))
            data.Complain(row, "\"" + address + "\" is no http or https address");
    }
}
